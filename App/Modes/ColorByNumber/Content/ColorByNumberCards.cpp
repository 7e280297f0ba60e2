#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"

#include "UI/Image.h"

namespace App::ColorByNumber {

ColorByNumberCardData::ColorByNumberCardData(const std::string& picture)
    : CardDataBase(picture, UI::SpriteNamed("ColorByNumber/" + picture + "Line"),
                   TemplateReference("ColorByNumberPicture", "ColorByNumber/" + picture + "/picture")),
      _colorIcon(UI::SpriteNamed("ColorByNumber/" + picture + "Color")) {}

}  // namespace App::ColorByNumber
