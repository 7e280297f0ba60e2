#include "App/Modes/Coloring/Game/ColoringGameView.h"

namespace App::Coloring {

using PaintingScreen::ColoringPicture;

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
