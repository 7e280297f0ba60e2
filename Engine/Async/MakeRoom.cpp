#include "Async/MakeRoom.h"

#include "Async/Background.h"
#include "Core/Heap.h"

namespace Engine {

Task<> MakeRoom(std::size_t bytes) {
  const auto room = co_await RunInBackground([bytes] { return std::make_shared<WarmRoom>(bytes); });
  room->GiveUp();
}

}  // namespace Engine
