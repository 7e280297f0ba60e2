#pragma once
#include "App/AppUpdate/UpdateAppData.h"
#include "UI/UI.h"

namespace App::AppUpdate {

// Tells that there is a newer version. One that is needed can't be put off.
class UpdateAppPopupView : public Component {
 public:
  Required<UI::CanvasGroup> _mainCanvas{*this, "_mainCanvas"};
  Required<UI::Label> _mainTitleLocalize{*this, "_mainTitleLocalize"};
  Required<UI::Label> _secondTitleLocalize{*this, "_secondTitleLocalize"};
  Required<UI::Button> _updateNowButton{*this, "_updateNowButton"};
  Required<UI::Button> _updateLaterButton{*this, "_updateLaterButton"};
  Required<UI::Button> _closeButton{*this, "_closeButton"};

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
