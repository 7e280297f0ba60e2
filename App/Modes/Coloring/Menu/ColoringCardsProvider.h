#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "App/Modes/Coloring/Content/ColoringCards.h"

namespace App::Coloring {

using ColoringCardView = Menus::GalleryCardView;

// Fills the gallery's grid.
class ColoringCardsProvider : public Component {
 public:
  Required<SceneObject> _parent{*this, "_parent"};
  ColoringCardView& GetCard(const ColoringCardData& data);
};

// The template of its cards.
void DefineColoringCard();

}  // namespace App::Coloring
