#include "App/Painting/Progress/SafeSave.h"

#include "Async/MakeRoom.h"
#include "Core/Log.h"
#include "Scene/AppEvents.h"
#include "Storage/Saves.h"

namespace App::Painting {

void SafeSave::Initialize() { AppEvents::Current().paused.Add(*this, &SafeSave::SaveForBackground); }

// The frames that an earlier save waits for may never come.
void SafeSave::SaveForBackground() {
  if (!_lastSave.IsFinished()) NoteUnsaved();
  _lastSave = WhenAll({SaveChanges(), _lastSave});
}

// After its end, not its success: only a run that ends takes all saves with it.
Task<> SafeSave::SaveAfter(Task<> previous) {
  co_await WhenAny({previous});
  if (previous.Outcome() == Outcome::Cancelled) throw Cancelled();
  if (const std::size_t bytes = RoomToSave()) co_await MakeRoom(bytes);
  co_await SaveChanges();
}

Task<> SafeSave::SaveForTheLastTime() {
  co_await SaveProgressAsync();
  if (_failure) Saves::Current().failed(_failure);
}

// Once the game has ended, there is nothing left to take the work from.
Task<> SafeSave::SaveChanges() {
  _failure = co_await TryToSave();
  if (_failure && !LifeRecord()->flowsEnd) _failure = co_await TryToSave();
  if (_failure) Log::Exception(_failure, "saving the child's work");
}

Task<std::exception_ptr> SafeSave::TryToSave() {
  try {
    if (HasChanges()) co_await Save();
  } catch (const Cancelled&) {
    throw;
  } catch (...) {
    if (!LifeRecord()->flowsEnd) NoteUnsaved();
    co_return std::current_exception();
  }
  co_return nullptr;
}

}  // namespace App::Painting
