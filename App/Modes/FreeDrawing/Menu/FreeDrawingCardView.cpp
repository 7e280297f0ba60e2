#include "App/Modes/FreeDrawing/Menu/FreeDrawingCardView.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "Async/Waits.h"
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
  LoadIconInViewAsync(Lifetime()).Forget();
}

Task<> FreeDrawingCardView::LoadIconInViewAsync(CancellationToken token) {
  co_await NextFrame(token);  // until then it has no place
  for (;; co_await Delay(0.2, token)) {
    if (_isLoaded && !IsWithin(ViewsKept)) FreeIcon();
    if (_isLoaded || !IsWithin(0)) continue;
    _isLoaded = true;
    GalleryCardView::LoadIcon(Data());
  }
}

// One that is still on its way is freed at the next look.
void FreeDrawingCardView::FreeIcon() {
  const Shared<Sprite> drawing = _loadedIconImage->GetSprite();
  if (!drawing) return;
  _loadedIconImage->Object().SetActive(false);
  _loadedIconImage->SetSprite(nullptr);
  _drawnImagesService->Free(drawing->GetTexture());
  _isLoaded = false;
}

bool FreeDrawingCardView::IsWithin(float views) const {
  const Engine::Rect view = Object().GetComponentInParents<UI::ScrollRect>()->viewport->WorldBounds();
  const Engine::Rect around = Engine::Rect::Around(view.Center(), view.Size() * (1 + 2 * views));
  return Rect().WorldBounds().Overlaps(around);
}

void DefineFreeDrawingCard() { Templates::Current().Define("FreeDrawingCard", BuildCard); }

}  // namespace App::FreeDrawing
