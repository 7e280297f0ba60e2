#include "App/Modes/Coloring/Content/ColoringCards.h"

#include "UI/Image.h"

namespace App::Coloring {

InBuildColoringDataProvider::InBuildColoringDataProvider(const ColoringCardsConfig& config) {
  for (const std::string& name : config.Pictures)
    cards_.Cards.emplace_back(name, UI::SpriteNamed("Coloring/" + name),
                              TemplateReference("ColoringPicture", "Coloring/" + name + "/page"));
}

}  // namespace App::Coloring
