#pragma once
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/PaintingScreen/RestartPopup.h"

namespace App::PaintingScreen {

// For modes whose bin asks by two pictures: the one to begin anew, and the one that is there.
class RestartQuestion : public ClearProgressService {
 public:
  RestartQuestion(ClearButton& clearButton, Popups::QuestionWindow& bin, RestartPopupController& popup,
                  Sounds::CommonSounds& commonSounds, CancellationToken lifetime)
      : ClearProgressService(clearButton, bin),
        _restartPopup(popup),
        _commonSounds(commonSounds),
        _lifetime(std::move(lifetime)) {}

  void OpenPopup() override { AskAsync().Forget(); }
  Task<> AskAsync();  // nothing while it asks already

 private:
  RestartPopupController& _restartPopup;
  Sounds::CommonSounds& _commonSounds;
  CancellationToken _lifetime;
};

// Takes the place of BindClearProgressService; see also BindRestartPopup.
void BindRestartQuestion(Scope::Builder& builder, ClearButton& clearButton, Popups::QuestionWindow& bin);

}  // namespace App::PaintingScreen
