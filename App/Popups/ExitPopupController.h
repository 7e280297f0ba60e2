#pragma once
#include "App/Popups/ExitPopupView.h"
#include "App/Popups/PopupCanvasProvider.h"
#include "Assets/TemplateReference.h"

namespace App::Popups {

struct ExitPopupConfiguration {
  TemplateReference TemplateReference{"ExitPopup"};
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

  // True when the child accepts. False as well when the popup can't be shown, and while it asks already.
  Task<bool> ShowDialogueWindowAsync(CancellationToken token);
  bool IsAsking() const { return _isAsking; }

 private:
  Task<> TryShowAsync(CompletionSource<bool> answer, CancellationToken token);
  Task<> ShowAsync(CompletionSource<bool> answer, CancellationToken token);
  Task<> HideAsync(CancellationToken token);
  void Release();

  const ExitPopupConfiguration& _configuration;
  const IPopupCanvasProvider& _canvasProvider;
  Ref<ExitPopupView> _view;
  bool _isAsking = false;
};

}  // namespace App::Popups
