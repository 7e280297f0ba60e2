#include "App/Modes/Scratch/Content/ScratchCards.h"

#include "UI/Image.h"

namespace App::Scratch {

ScratchCardData::ScratchCardData(const std::string& picture)
    : CardDataBase(picture, UI::SpriteNamed("Scratch/" + picture + "Card"),
                   TemplateReference("ColoringPicture", "Scratch/" + picture + "/page")) {}

}  // namespace App::Scratch
