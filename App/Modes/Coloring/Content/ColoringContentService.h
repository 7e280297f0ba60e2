#pragma once
#include "App/Menus/CardsGallery/ChosenCard.h"
#include "App/Modes/Coloring/Content/ColoringCards.h"
#include "App/Painting/Canvas/IGameKeyProvider.h"

namespace App::Coloring {

class ColoringContentService : public Menus::ChosenCard<ColoringCardData> {};

using ColoringContentServiceProvider = Painting::ContentServiceProvider<ColoringContentService>;

struct ColoringGameKeyProvider : Painting::IGameKeyProvider {
  std::string GameKey() const override { return "coloring"; }
};

}  // namespace App::Coloring
