#include "App/Modes/FreeDrawing/Menu/FreeDrawingCardView.h"

#include <algorithm>

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Modes/FreeDrawing/Content/FreeDrawingCards.h"
#include "Async/Background.h"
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
  self.deleteSkin = AddMark(card, "Marked");
  UI::AddImage(*self.deleteSkin, "Shade").Color(Color::Hex(0xE5322D).WithAlpha(0.45f)).Round(28).Stretch(28);
  UI::AddImage(*self.deleteSkin, "Cross", "UI/ButtonDecline");
  self.deleteIcon = AddMark(card, "Deletable");
  UI::AddImage(*self.deleteIcon, "Bin", "UI/ButtonBin").Size(110, 110).Anchor(UI::TopRight).At(-50, -50);
}

}  // namespace

void FreeDrawingCardView::ShowCanDeleteIcon() { UI::FadeTo(*deleteIcon, 1, FadeTime); }
void FreeDrawingCardView::MarkAsDeleted(bool isMarked) { UI::FadeTo(*deleteSkin, isMarked, FadeTime); }
void FreeDrawingCardView::UnmarkAsDeletable() {
  UI::FadeTo(*deleteIcon, 0, FadeTime);
  MarkAsDeleted(false);
}

void FreeDrawingCardView::Remove() {
  if (const Shared<Sprite> drawing = loadedIconImage->GetSprite())
    _drawnPictures->Free(drawing->GetTexture());
  Object().Destroy();
}

Task<> FreeDrawingCardView::LoadIconAsync(Path path, CancellationToken token) {
  const auto shape = co_await RunInBackground([sheet = path.parent_path()] { return ShapeOfSheet(sheet); });
  token.ThrowIfCancelled();
  const Vec2 room = loadedIconImage->Box().Size();
  if (shape)
    loadedIconImage->Anchor(UI::Center)
        .Size(std::min(room.x, room.y * *shape), std::min(room.y, room.x / *shape));
  co_await GalleryCardView::LoadIconAsync(path, token);
}

void DefineFreeDrawingCard() { Templates::Current().Define("FreeDrawingCard", BuildCard); }

}  // namespace App::FreeDrawing
