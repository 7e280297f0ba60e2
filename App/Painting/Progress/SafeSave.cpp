#include "App/Painting/Progress/SafeSave.h"

#include "App/Popups/PopupsShowingService.h"
#include "Core/Log.h"
#include "Scene/AppEvents.h"
#include "Scene/Scenes.h"

namespace App::Painting {

void SafeSave::Initialize() { AppEvents::Current().paused.Add(*this, &SafeSave::SaveInBackground); }

Task<> SafeSave::SaveAfter(Task<> previous) {
  co_await previous;
  if (!HasChanges()) co_return;
  try {
    co_await Save();
  } catch (const Failure& failure) {
    Log::Error(std::string("the child's work can't be saved: ") + failure.what());
    auto& popups = Scenes::Current().AppScope()->Resolve<Popups::PopupsShowingService>();
    popups.ShowAsync(Popups::PopupType::Other, {}).Forget();
  }
}

}  // namespace App::Painting
