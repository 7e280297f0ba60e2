#pragma once
#include "App/Popups/PopupCanvasProvider.h"
#include "App/Popups/QuestionWindow.h"
#include "Assets/TemplateReference.h"

namespace App::Popups {

struct ExitPopupConfiguration {
  TemplateReference templateReference{"ExitPopup"};
};

// For games: asks whether to leave the picture.
//
// 1. The popup is made under the scene's canvas for popups.
// 2. It slides in; its buttons or the back key answer.
// 3. However that ends, also when the game does meanwhile, it goes and leaves nothing that catches touches.
class ExitPopupController : public Tracked {
 public:
  ExitPopupController(const ExitPopupConfiguration& configuration, const IPopupCanvasProvider& canvasProvider)
      : _configuration(configuration), _canvasProvider(canvasProvider) {}

  // True when the child accepts; false as well while it asks already. Fails when the popup can't be shown.
  Task<bool> AskAsync(CancellationToken token);
  // The same, but one that can't be shown is logged and means no.
  Task<bool> ShowDialogueWindowAsync(CancellationToken token);
  bool IsAsking() const { return _isAsking; }
  // It means no, unless the child has answered already.
  void TakeAway();

 protected:
  virtual Task<> PrepareAsync(SceneObject& /*popup*/) { co_return; }

 private:
  void Release();

  const ExitPopupConfiguration& _configuration;
  const IPopupCanvasProvider& _canvasProvider;
  Ref<SceneObject> _popup;
  bool _isAsking = false, _isTakenAway = false;
};

// The template "ExitPopup".
void DefineExitPopup();

}  // namespace App::Popups
