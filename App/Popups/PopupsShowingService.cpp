#include "App/Popups/PopupsShowingService.h"

#include "Async/Waits.h"
#include "Core/Log.h"
#include "Text/Localization.h"
#include "Toolkit/Alerts/Alert.h"

namespace App::Popups {
namespace {

struct Terms {
  const char *title, *text;
};

constexpr Terms ErrorInternetTerms{"popup-title-error-internet", "popup-text-error-internet"};
constexpr Terms ErrorSizeTerms{"popup-title-error-size", "popup-text-error-size"};
constexpr Terms ErrorGeneralTerms{"popup-title-error-general", "popup-text-error-general"};
constexpr const char* ButtonOkTerm = "popup-button-ok";

Terms TermsOf(PopupType type) {
  if (type == PopupType::NoConnection) return ErrorInternetTerms;
  return type == PopupType::NoMemory ? ErrorSizeTerms : ErrorGeneralTerms;
}

std::string NameOf(PopupType type) {
  switch (type) {
    case PopupType::NoConnection:
      return "NoConnection";
    case PopupType::NoMemory:
      return "NoMemory";
    case PopupType::Other:
      return "Other";
  }
  return std::to_string(int(type));
}

}  // namespace

Task<bool> PopupsShowingService::ShowAsync(PopupType popupType, CancellationToken token) {
  const bool isOpen = _popupTask.IsStarted() && !_popupTask.IsFinished();
  if (!isOpen) OpenAlert(popupType, token);
  _analyticsSender.SendSceneRelatedEvent("error", {{"error", NameOf(popupType)}});
  co_return co_await _popupTask;
}

void PopupsShowingService::OpenAlert(PopupType popupType, CancellationToken token) {
  const Terms terms = TermsOf(popupType);
  _popupTask = AlertPopupAsync(terms.title, terms.text, ButtonOkTerm, "", std::move(token));
}

Task<bool> PopupsShowingService::AlertPopupAsync(std::string titleTerm, std::string textTerm,
                                                 std::string closeButtonTerm, std::string positiveButtonTerm,
                                                 CancellationToken token) {
  struct Answer {
    bool dismissed = false, negative = false, positive = false;
  };
  const auto answer = std::make_shared<Answer>();
  const Localization& texts = Localization::Current();
  Toolkit::Alert alert(texts.TextOf(titleTerm), texts.TextOf(textTerm));
  alert.SetOnDismiss([answer] { answer->dismissed = true; });
  if (!closeButtonTerm.empty())
    alert.SetNegativeButton(texts.TextOf(closeButtonTerm), [answer] { answer->negative = true; });
  if (!positiveButtonTerm.empty())
    alert.SetPositiveButton(texts.TextOf(positiveButtonTerm), [answer] { answer->positive = true; });
  alert.Show();
  co_await WaitUntil([answer] { return answer->dismissed; }, token);
  const auto said = [](bool flag) { return flag ? "True" : "False"; };
  Log::Info(std::string("PopupsShowingService: dismissedWithPositiveButton ") + said(answer->positive) +
            ", dismissed " + said(answer->dismissed));
  co_return !answer->negative;
}

}  // namespace App::Popups
