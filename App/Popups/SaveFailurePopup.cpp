#include "App/Popups/SaveFailurePopup.h"

#include "Storage/Saves.h"

namespace App::Popups {

void SaveFailurePopup::Initialize() { Saves::Current().failed.Add(*this, &SaveFailurePopup::Show); }

void SaveFailurePopup::Show(const std::exception_ptr& failure) {
  const PopupType type = Saves::IsDiskFull(failure) ? PopupType::NoMemory : PopupType::Other;
  _popups.ShowAsync(type, {}).Forget();
}

}  // namespace App::Popups
