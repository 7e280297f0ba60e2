#include "App/PaintingScreen/Picture/PictureGameView.h"

namespace App::PaintingScreen {

Task<> PictureGameView::SpawnCardView(TemplateReference cardTemplate, CancellationToken token) {
  _cardInstance = co_await cardTemplate.Instantiate(*cardParent, token);
  _cardInstance->SetAsFirstSibling();
  co_await _cardInstance->Get<ColoringPicture>().LoadLayersAsync(token);
}

SceneObject& PictureGameView::GetBackgroundMask() const {
  if (SceneObject* mask = _cardInstance->FindChild(ColoringPicture::BackgroundMaskName)) return *mask;
  throw Failure("the picture has no part " + std::string(ColoringPicture::BackgroundMaskName));
}

void PictureGameView::PrepareStrokeToSnapshot(SceneObject& paintablesContainer) const {
  _cardInstance->SetParent(paintablesContainer);
}

}  // namespace App::PaintingScreen
