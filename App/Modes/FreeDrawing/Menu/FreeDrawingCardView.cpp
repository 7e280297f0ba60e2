#include "App/Modes/FreeDrawing/Menu/FreeDrawingCardView.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "Scene/Templates.h"

namespace App::FreeDrawing {
namespace {

UI::CanvasGroup& AddMark(SceneObject& card, const std::string& name) {
  UI::CanvasGroup& mark = UI::AddGroup(card, name).Stretch().Alpha(0);
  mark.blocksTouches = false;
  return mark;
}

void BuildCard(SceneObject& card) {
  auto& self = card.AddComponent<FreeDrawingCardView>();
  Menus::FillFramedCard(card, self);
  self._itemVisibility = card.AddComponent<ScrollItemVisibility>();
  self._deleteSkin = AddMark(card, "Marked");
  UI::AddImage(*self._deleteSkin, "Shade").Color(Color::Hex(0xE5322D).WithAlpha(0.45f)).Round(28).Stretch(28);
  UI::AddImage(*self._deleteSkin, "Cross", "UI/ButtonDecline");
  self._deleteIcon = AddMark(card, "Deletable");
  UI::AddImage(*self._deleteIcon, "Bin", "UI/ButtonBin").Size(110, 110).Anchor(UI::TopRight).At(-50, -50);
}

}  // namespace

void FreeDrawingCardView::ShowCanDeleteIcon() { UI::FadeTo(*_deleteIcon, 1, FadeTime); }
void FreeDrawingCardView::MarkAsDeleted(bool isMarked) { UI::FadeTo(*_deleteSkin, isMarked, FadeTime); }
void FreeDrawingCardView::UnmarkAsDeletable() {
  UI::FadeTo(*_deleteIcon, 0, FadeTime);
  MarkAsDeleted(false);
}

void FreeDrawingCardView::LoadIcon(const Menus::ICardData& data) {
  _defaultIconImage->SetSprite(data.Icon());
  _itemVisibility->OnBecameVisible.Add(*this, &FreeDrawingCardView::LoadDrawing);
  _itemVisibility->OnBecameInVisible.Add(*this, &FreeDrawingCardView::FreeIcon);
}

void FreeDrawingCardView::LoadDrawing() {
  if (!std::exchange(_isLoaded, true)) GalleryCardView::LoadIcon(Data());
}

Task<> FreeDrawingCardView::LoadIconAsync(Path path, CancellationToken token) {
  co_await GalleryCardView::LoadIconAsync(path, token);
  if (!_itemVisibility->IsVisible()) FreeIcon();
}

// One that is still on its way is freed when it is there.
void FreeDrawingCardView::FreeIcon() {
  const Shared<Sprite> drawing = _loadedIconImage->GetSprite();
  if (!drawing) return;
  _loadedIconImage->Object().SetActive(false);
  _loadedIconImage->SetSprite(nullptr);
  _drawnImagesService->Free(drawing->GetTexture());
  _isLoaded = false;
}

void DefineFreeDrawingCard() { Templates::Current().Define("FreeDrawingCard", BuildCard); }

}  // namespace App::FreeDrawing
