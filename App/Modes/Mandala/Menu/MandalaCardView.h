#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "App/Modes/Mandala/Content/MirrorWheel.h"

namespace App::Mandala {

// A picture in the menu. Until the child has painted it, it bears the sign of its mirrors.
class MandalaCardView : public Menus::GalleryCardView {
 public:
  Required<MirrorWheel> modeMaskObject{*this, "modeMaskObject"};

 protected:
  void LoadIcon(const Menus::ICardData& data) override;
};

// The template "MandalaCard".
void DefineMandalaCard();

}  // namespace App::Mandala
