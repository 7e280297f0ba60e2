#pragma once
#include "App/AppUpdate/UpdateAppData.h"
#include "UI/UI.h"

namespace App::AppUpdate {

// Tells that there is a newer version. One that is needed can't be put off.
class UpdateAppPopupView : public Component {
 public:
  Required<UI::CanvasGroup> mainCanvas{*this, "mainCanvas"};
  Required<UI::Label> mainTitleLocalize{*this, "mainTitleLocalize"};
  Required<UI::Label> secondTitleLocalize{*this, "secondTitleLocalize"};
  Required<UI::Button> updateNowButton{*this, "updateNowButton"};
  Required<UI::Button> updateLaterButton{*this, "updateLaterButton"};
  Required<UI::Button> closeButton{*this, "closeButton"};

  void SetType(UpdateType updateType);
  void SetLocalizationTerms(const PopupLocalizationTerms& terms) { _popupLocalizationTerms = terms; }
  Task<> ShowPopupAsync(CancellationToken token);
  Task<> HidePopupAsync(CancellationToken token);

 private:
  static constexpr float _tweenDuration = 0.2f;

  void UpdateLocale();

  PopupLocalizationTerms _popupLocalizationTerms;
  bool _isForce = false;
};

// The template "UpdateAppPopup".
void DefineUpdateAppPopup();

}  // namespace App::AppUpdate
