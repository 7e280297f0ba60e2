#include "App/Modes/Coloring/Content/ColoringCards.h"

#include "UI/Image.h"

namespace App::Coloring {

ColoringCardData::ColoringCardData(const std::string& picture)
    : CardDataBase(picture, UI::SpriteNamed("Coloring/" + picture + "Card"),
                   TemplateReference("ColoringPicture", "Coloring/" + picture + "/page")) {}

}  // namespace App::Coloring
