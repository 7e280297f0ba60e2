#include <gmock/gmock.h>

#include <algorithm>
#include <nlohmann/json.hpp>

#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"
#include "App/Modes/Coloring/Content/ColoringCards.h"
#include "App/Modes/DotToDot/Content/DotToDotCards.h"
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/Modes/PixelDrawing/Content/PixelDrawingCards.h"
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "Storage/Files.h"

namespace App::Menus {
namespace {

using testing::IsEmpty;

using Names = std::vector<std::string>;

Names FilesIn(const std::string& folder) {
  Names names;
  for (const auto& file : std::filesystem::directory_iterator(Path(CONTENT) / folder))
    names.push_back(file.path().stem());
  return names;
}

bool IsFor(const std::string& use, Path drawing) {
  const Path uses = drawing.replace_extension(".json");
  if (!std::filesystem::exists(uses)) return use == "coloring";
  return nlohmann::json::parse(Files::ReadText(uses)).contains(use);
}

Names DrawingsFor(const std::string& use) {
  Names names;
  for (const auto& file : std::filesystem::recursive_directory_iterator(Path(CONTENT) / "Pictures"))
    if (file.path().extension() == ".svg" && IsFor(use, file.path())) names.push_back(file.path().stem());
  return names;
}

Names Without(Names names, const Names& others) {
  std::erase_if(names, [&](const std::string& name) { return std::ranges::count(others, name) > 0; });
  return names;
}

TEST(PicturesInMenusTests, WhatIsPackedIsShown) {
  struct Menu {
    std::string list;
    Names shown, packed;
  };
  std::vector<Menu> menus{
      {"ColoringCardsConfig", Coloring::ColoringCardsConfig().pictures, DrawingsFor("coloring")},
      {"ScratchCardsConfiguration", Scratch::ScratchCardsConfiguration().pictures, DrawingsFor("scratch")},
      {"DotToDotCardsConfiguration", DotToDot::DotToDotCardsConfiguration().cards, DrawingsFor("dots")},
      {"ColorByNumberCardsConfig", ColorByNumber::ColorByNumberCardsConfig().pictures,
       DrawingsFor("numbers")},
      {"PixelDrawingCardsConfig", PixelDrawing::PixelDrawingCardsConfig().pictures, FilesIn("PixelDrawing")}};
  for (const auto mode : Mandala::AllModes)
    menus.push_back({"MandalaCardsConfig", Mandala::MandalaCardsConfig().pictures.at(std::size_t(mode)),
                     FilesIn("Mandala/" + NameOf(mode))});
  for (const auto& [list, shown, packed] : menus) {
    EXPECT_THAT(Without(packed, shown), IsEmpty()) << "packed, but not in " << list;
    EXPECT_THAT(Without(shown, packed), IsEmpty()) << "not packed, but in " << list;
  }
}

}  // namespace
}  // namespace App::Menus
