#include "App/Modes/Coloring/Game/ColoringGameView.h"

#include "Painting/PaintingState.h"

namespace App::Coloring {

void ColoringGameView::OnCreated() {
  _backButton->Object().Get<UI::Button>().OnClick(*this, &ColoringGameView::HandleBackClick);
  _undoButton->OnClick.Add(*this, &ColoringGameView::HandleUndoClick);
  _clearProgressService->OnClearPressed.Add(*this, &ColoringGameView::HandleClearClick);
}

void ColoringGameView::OnStart() {
  _undoService->ShowAsync(Lifetime()).Forget();
  _clearProgressService->ShowClearButton();
  _backButton->Show(true);
}

void ColoringGameView::OnUpdate() { _undoService->SetActive(PaintingState::Current().CanUndo()); }

void ColoringGameView::HandleBackClick() {
  _analyticsSender->SendButtonEvent("btn_back");
  _commonSounds->PlaySound_BackTap();
  OnBackBtnClick();
}

Task<> ColoringGameView::SpawnCardView(TemplateReference cardTemplate, CancellationToken token) {
  _cardInstance = co_await cardTemplate.Instantiate(*_cardParent, token);
  _cardInstance->SetAsFirstSibling();
  co_await _cardInstance->Get<ColoringPicture>().LoadLayersAsync(token);
}

SceneObject& ColoringGameView::GetBackgroundMask() const {
  if (SceneObject* mask = _cardInstance->FindChild(ColoringPicture::BackgroundMaskName)) return *mask;
  throw Failure("the picture has no part " + std::string(ColoringPicture::BackgroundMaskName));
}

void ColoringGameView::PrepareStrokeToSnapshot(SceneObject& paintablesContainer) const {
  _cardInstance->SetParent(paintablesContainer);
}

}  // namespace App::Coloring
