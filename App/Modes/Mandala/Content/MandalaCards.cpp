#include "App/Modes/Mandala/Content/MandalaCards.h"

#include "UI/Image.h"

namespace App::Mandala {

std::string NameOf(MandalaMode mode) { return "x" + std::to_string(CopiesIn(mode)); }

MandalaCardData::MandalaCardData(const std::string& name, MandalaMode mode)
    : CardDataBase(name, UI::SpriteNamed("Mandala/" + NameOf(mode) + "/" + name + "Card"), {}), mode(mode) {}

Shared<Sprite> MandalaCardData::Page() const {
  return UI::SpriteNamed("Mandala/" + NameOf(mode) + "/" + FileName());
}

MandalaCardsDataProvider::MandalaCardsDataProvider(const MandalaCardsConfig& config) {
  for (const MandalaMode mode : AllModes)
    for (const std::string& name : config.pictures.at(std::size_t(mode))) _cards.emplace_back(name, mode);
}

}  // namespace App::Mandala
