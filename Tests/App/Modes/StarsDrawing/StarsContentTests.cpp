#include <gmock/gmock.h>

#include "App/Modes/StarsDrawing/Content/BoneParser.h"
#include "App/Modes/StarsDrawing/Menu/StarsCharactersSorter.h"

namespace App::StarsDrawing {
namespace {

TEST(BoneParserTest, ReadsTheNamesOfSlots) {
  using Parsed = BoneParser::ParsedBoneData;
  const std::pair<const char*, std::optional<Parsed>> cases[] = {
      {"bone-3", Parsed{"bone-3", false, 0, "back-3"}},
      {"bone-12-order-5-loop", Parsed{"bone-12", true, 5, "back-12"}},
      {"bone-1-order-007", Parsed{"bone-1", false, 7, "back-1"}},
      {"bone-1-order-+4", Parsed{"bone-1", false, 4, "back-1"}},
      {"bone-1-order--3", Parsed{"bone-1", false, 0, "back-1"}},
      {"bone-2-order-x", Parsed{"bone-2", false, 0, "back-2"}},
      {"bone-2-order", Parsed{"bone-2", false, 0, "back-2"}},
      {"bone-loop", Parsed{"bone-loop", true, 0, "back-loop"}},
      {"bone-", Parsed{"bone-", false, 0, "back-"}},
      {"bone", std::nullopt},
      {"", std::nullopt},
  };
  for (const auto& [name, parsed] : cases) EXPECT_EQ(BoneParser::Parse(name), parsed) << name;
}

TEST(StarsCharactersSorterTest, BringsUnknownCharactersLast) {
  std::vector<StarsDrawingMenuCardViewData> characters;
  for (const char* name : {"new-b", "stars-wild-6", "new-a", "stars-insects-1", "stars-fairytales-1"})
    characters.emplace_back("any", CharacterInfo{name, 1});
  StarsCharactersSorter().SortCharacters(characters);
  std::vector<std::string> names;
  for (const auto& character : characters) names.push_back(character.FileName());
  EXPECT_THAT(
      names, testing::ElementsAre("stars-fairytales-1", "stars-insects-1", "stars-wild-6", "new-b", "new-a"));
}

}  // namespace
}  // namespace App::StarsDrawing
