#include "App/Modes/Mandala/Menu/MandalaCardView.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "Scene/Templates.h"

namespace App::Mandala {
namespace {

constexpr float SignSize = 60;  // fits between the picture and the frame

void BuildCard(SceneObject& card) {
  auto& self = card.AddComponent<MandalaCardView>();
  Menus::FillFramedCard(card, self);
  self.defaultIconImage->KeepProportions();
  self.modeMaskObject = AddMirrorWheel(card, SignSize);
  self.modeMaskObject->Anchor(UI::BottomRight).At(-62, 72);
}

}  // namespace

void MandalaCardView::LoadIcon(const Menus::ICardData& data) {
  GalleryCardView::LoadIcon(data);
  modeMaskObject->Show(dynamic_cast<const MandalaCardData&>(data).mode);
  modeMaskObject->Object().SetActive(defaultIconImage->Object().IsActive());
}

void DefineMandalaCard() { Templates::Current().Define("MandalaCard", BuildCard); }

}  // namespace App::Mandala
