#include "App/Modes/DotToDot/Content/DotToDotCards.h"

#include "UI/Image.h"

namespace App::DotToDot {

DotToDotCardData::DotToDotCardData(const std::string& picture)
    : CardDataBase(picture, UI::SpriteNamed("DotToDot/" + picture),
                   TemplateReference("DotToDotPicture", "DotToDot/" + picture + "/page")) {}

}  // namespace App::DotToDot
