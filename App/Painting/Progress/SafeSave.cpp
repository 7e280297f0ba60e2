#include "App/Painting/Progress/SafeSave.h"

#include "Core/Log.h"
#include "Scene/AppEvents.h"
#include "Storage/Saves.h"

namespace App::Painting {

void SafeSave::Initialize() { AppEvents::Current().paused.Add(*this, &SafeSave::SaveForBackground); }

Task<> SafeSave::SaveAfter(Task<> previous) {
  co_await previous;
  co_await SaveChanges();
}

Task<> SafeSave::SaveChanges() {
  if (!HasChanges()) co_return;
  try {
    co_await Save();
  } catch (const Failure& failure) {
    Log::Error(std::string("the child's work can't be saved: ") + failure.what());
    Saves::Current().Failed(std::current_exception());
  }
}

}  // namespace App::Painting
