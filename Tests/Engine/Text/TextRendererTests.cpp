#include "Engine/Graphics/Picture.h"
#include "Graphics/Camera.h"
#include "Text/Localization.h"
#include "Text/Localizer.h"
#include "Text/TextRenderer.h"

namespace Engine {
namespace {

class TextRendererTest : public PictureTest {
 protected:
  TextRendererTest() {
    Localization::Current().Load(std::filesystem::path(__FILE__).parent_path() / "../../../Content/Texts");
    Add("Camera", [](SceneObject& object) { object.AddComponent<Camera>().size = 1.5f; });
    Add("Title", [this](SceneObject& object) {
      text = &object.AddComponent<TextRenderer>();
      text->SetStyle({.size = 0.5f, .outlineWidth = 0.08f, .outlineColor = Color::Hex(0xFF0000)});
      text->SetBox({-2, -1, 4, 2});
      auto& localizer = object.AddComponent<Localizer>();
      localizer.SetTerms("onboarding-welcome-title", "font");
    });
  }

  TextRenderer* text = nullptr;
};

TEST_F(TextRendererTest, ShowsItsTermInTheCurrentLanguage) {
  EXPECT_EQ(text->Text(), "Let's draw together!");
  const Image english = Frame();
  EXPECT_NE(std::ranges::count(english.bytes, 255), english.width * english.height)
      << "only the clear ground";
  Localization::Current().SetLanguage("Thai");
  EXPECT_EQ(text->Style().font, "NotoSansThai-Bold");
  const Image thai = Frame();
  Keep(thai, ".Thai");
  EXPECT_NE(thai, english);
  Localization::Current().SetLanguage("English");
  EXPECT_EQ(Frame(), english);
}

}  // namespace
}  // namespace Engine
