#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"

namespace App::PaintingScreen {

ClearProgressService::ClearProgressService(ClearButton& clearButton, ClearProgressPopup& popup)
    : _clearButton(clearButton), _popup(popup) {
  _clearButton.Init();
}

void ClearProgressService::Initialize() {
  _clearButton.OnClick.Add(*this, &ClearProgressService::OpenPopup);
  _popup.OnAccept.Add(*this, &ClearProgressService::ClearProgress);
  _popup.OnDecline.Add(*this, &ClearProgressService::ClosePopup);
}

void ClearProgressService::ClearProgress() {
  _popup.Hide();
  OnClearPressed();
}

void ClearProgressService::Dispose() {
  _clearButton.OnClick.Remove(*this, &ClearProgressService::OpenPopup);
  _popup.OnAccept.Remove(*this, &ClearProgressService::ClearProgress);
  _popup.OnDecline.Remove(*this, &ClearProgressService::ClosePopup);
}

void BindClearProgressService(Scope::Builder& builder, ClearButton& clearButton,
                              ClearProgressPopup& clearProgressPopup) {
  builder.RegisterInstance(clearButton);
  builder.RegisterInstance(clearProgressPopup);
  builder.Register<ClearProgressService>();
}

}  // namespace App::PaintingScreen
