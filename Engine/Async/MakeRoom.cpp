#include "Async/MakeRoom.h"

#include "Async/Background.h"
#include "Core/Failure.h"
#include "Core/Heap.h"
#include "Core/Log.h"

namespace Engine {

Task<> MakeRoom(std::size_t bytes) {
  try {
    const auto room = co_await RunInBackground([bytes] { return std::make_shared<WarmRoom>(bytes); });
    room->GiveUp();
  } catch (const Failure& failure) {
    Log::Warning("no room is made for " + std::to_string(bytes) + " bytes: " + failure.what());
  }
}

}  // namespace Engine
