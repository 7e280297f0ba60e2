#include "App/Menus/MenuBackButton.h"
#include "Engine/UI/Screenful.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App::Menus {
namespace {

using namespace Engine;

class MenuBackButtonTest : public UI::UITest {
 protected:
  MenuBackButtonTest() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    canvas_->Object().AddChild("Screen", [this](SceneObject& screen) {
      UI::RectOf(screen).Anchors({0, 0}, {1, 1}).Offsets({}, {});
      back_ = AddBackButton(screen).OnClick(*canvas_, [this] { ++taps_; });
    });
    Step(2);
  }

  std::uint32_t Look() const { return PixelAt(PlaceOf(*back_)); }

  TempFolder folder_;
  Ref<UI::Button> back_;
  int taps_ = 0;
};

TEST_F(MenuBackButtonTest, LooksAsEverWhileItIsDeafToTapsMeantForTheLastOne) {
  const std::uint32_t atFirst = Look();
  Tap(*back_);
  EXPECT_EQ(taps_, 0);
  Step(60);
  EXPECT_EQ(Look(), atFirst);
  Tap(*back_);
  EXPECT_EQ(taps_, 1);
}

}  // namespace
}  // namespace App::Menus
