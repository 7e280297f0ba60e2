#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"
#include "Workshop/Texts/TxtFontMaterialChanger.h"

namespace Workshop {
namespace {

TEST(FontMaterialTest, TextsGetTheMaterialOfTheirTypeface) {
  const Engine::Run run;
  WindowSettings::Current().headless = true;
  const auto latin = std::make_shared<Material>(), greek = std::make_shared<Material>();
  SceneObject& root = Scenes::Current().Persistent();
  UI::Label& text = UI::AddTerm(UI::AddCanvas(root, "Canvas"), "Text", "quit-title");
  root.AddChild("Changer", [&](SceneObject& object) {
    auto& changer = object.AddComponent<TxtFontMaterialChanger>();
    changer.materials = {{{"Quicksand-Bold", latin}, {"NotoSans-Bold", greek}, {"NotoSans-Bold", latin}}};
    changer.texts = {text};
  });
  FrameLoop::Current().Step(0.1);
  EXPECT_EQ(text.material, latin);
  text.SetFont("NotoSans-Bold");
  auto& localizer = text.Object().Get<Localizer>();
  localizer.localized(text);
  EXPECT_EQ(text.material, greek);
  text.SetFont("Unlisted");
  localizer.localized(text);
  EXPECT_EQ(text.material, greek);
}

}  // namespace
}  // namespace Workshop
