#include "App/Popups/SaveFailurePopup.h"

#include "Storage/Saves.h"

namespace App::Popups {

void SaveFailurePopup::Initialize() { Saves::Current().Failed.Add(*this, &SaveFailurePopup::Show); }

void SaveFailurePopup::Show(const std::exception_ptr& failure) {
  PopupType type = PopupType::Other;
  try {
    std::rethrow_exception(failure);
  } catch (const StorageFull&) {
    type = PopupType::NoMemory;
  } catch (...) {  // all others are told alike
  }
  _popups.ShowAsync(type, {}).Forget();
}

}  // namespace App::Popups
