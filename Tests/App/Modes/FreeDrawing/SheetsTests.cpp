#include <gmock/gmock.h>

#include "App/Modes/FreeDrawing/Content/FreeDrawingCards.h"
#include "Core/Run.h"
#include "Graphics/Window.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"

namespace App::FreeDrawing {
namespace {

using testing::ElementsAre;

class SheetsTest : public testing::Test {
 protected:
  SheetsTest() {
    WindowSettings::Current().headless = true;
    Folders::Current().Use(folder_ / "files", folder_ / "cache");
  }
  void Draw(const std::string& name) {
    Files::WriteText(Folders::Current().Saves("free_drawing", name) / "icon.png", "a drawing");
  }
  std::vector<std::string> Names() const {
    std::vector<std::string> names;
    for (const FreeDrawingCardData& card : sheets_.GetCardsData()) names.push_back(card.FileName());
    return names;
  }

  TempFolder folder_;
  Engine::Run run_;
  FreeDrawingCardsDataProvider sheets_;
};

TEST_F(SheetsTest, ANameIsNeverUsedTwice) {
  EXPECT_TRUE(Names().empty());
  for (const char* name : {"image_1", "image_2", "image_3"})
    EXPECT_EQ(sheets_.RegistryCard().FileName(), name);
  sheets_.ClearCard("image_3");
  Draw("image_4");  // of a list that didn't reach the disk
  EXPECT_EQ(sheets_.RegistryCard().FileName(), "image_5");
  EXPECT_THAT(Names(), ElementsAre("image_1", "image_2", "image_5"));
}

TEST_F(SheetsTest, ALostListIsPutTogetherFromTheDrawings) {
  for (const char* name : {"image_2", "image_10", "image_9"}) Draw(name);
  for (const char* list : {"", "no list", R"({"Cards":[{"Name":3}]})"}) {
    Preferences::Current().SetString("free_drawing_cards_data", list);
    EXPECT_THAT(Names(), ElementsAre("image_2", "image_9", "image_10")) << list;
  }
  EXPECT_EQ(sheets_.RegistryCard().FileName(), "image_11");
}

}  // namespace
}  // namespace App::FreeDrawing
