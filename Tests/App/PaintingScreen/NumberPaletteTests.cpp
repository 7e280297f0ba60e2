#include <gmock/gmock.h>

#include "App/PaintingScreen/NumberPalette/NumberPaletteView.h"
#include "Async/FrameLoop.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"

namespace App::PaintingScreen {

using namespace Engine;
namespace {

class Button : public NumberButton {
 public:
  using NumberButton::Initialize;
};

class Palette : public NumberPaletteView {
 protected:
  Shares ShownShares() const override { return {0.1f, 0.2f}; }
};

// Four buttons on a shelf that is hidden at first.
class NumberPaletteTest : public testing::Test {
 protected:
  NumberPaletteTest() {
    WindowSettings::Current().headless = true;
    Screen::Current().Set(1024, 768);
    Scenes::Current().Persistent().AddChild("Game", [this](SceneObject& game) {
      game.AddScope([](Scope::Builder& builder) { builder.RegisterInstance(OfRun<Sounds::CommonSounds>()); });
      UI::Canvas& canvas = UI::AddCanvas(game, "Screen");
      palette_ = game.AddComponent<Palette>();
      FillNumberPalette(canvas, *palette_, UI::Left);
      burst_ = AddRadialBurst(canvas);
    });
    for (int i = 0; i < 4; ++i) AddButton(i);
    palette_->FitButtons(4);
    palette_->PlaceButtons();
  }
  void AddButton(int index) {
    palette_->ButtonContainer().AddChild("Button", [&](SceneObject& object) {
      buttons_.emplace_back(object.AddComponent<Button>());
      FillNumberButton(object, *buttons_.back());
    });
    buttons_.back()->Initialize(index, White, *burst_);
    palette_->PreparePlace(*buttons_.back());
  }
  static void Wait(double seconds) {
    for (double gone = 0; gone < seconds - 1e-6; gone += 0.05) FrameLoop::Current().Step(0.05);
  }
  float HeightOf(int button) const {
    return buttons_[std::size_t(button)]->RectTransform().WorldBounds().Center().y;
  }
  float BodyScaleOf(int button) const { return buttons_[std::size_t(button)]->body->Place().LocalScale().x; }
  float ShelfX() const { return palette_->toolsShelf->AnchoredPosition().x; }

  Engine::Run run_;
  Ref<Palette> palette_;
  Ref<RadialBurstEffect> burst_;
  std::vector<Ref<Button>> buttons_;
};

TEST_F(NumberPaletteTest, SlidesInAsFarAsTheScreenAsksAndOutAgain) {
  EXPECT_EQ(ShelfX(), palette_->toolsShelf->Size().x);
  palette_->Show();
  Wait(0.6);
  EXPECT_NEAR(ShelfX(), -108, 0.01f);
  Screen::Current().Set(1600, 900);
  Wait(0.1);
  EXPECT_NEAR(ShelfX(), -216, 0.01f) << "on a phone";
  Screen::Current().SetSafeArea({0, 0, 1300, 900});
  palette_->Show();
  Wait(0.6);
  EXPECT_LT(buttons_[0]->RectTransform().WorldBounds().Max().x, 1300) << "beside a camera";
  palette_->Hide({}, true).Forget();
  Wait(0.6);
  EXPECT_EQ(ShelfX(), palette_->toolsShelf->Size().x);
}

TEST_F(NumberPaletteTest, ButtonsStandInAColumnAndCloseTheGapThatOneLeaves) {
  const float distance = HeightOf(0) - HeightOf(1);
  const float top = HeightOf(0), bottom = HeightOf(3);
  EXPECT_GT(distance, 100);
  buttons_[1]->PlayDisableAnimation().Forget();
  Wait(0.3);
  buttons_[1]->GetPlaceholder()->Object().SetActive(false);
  palette_->CloseGapAsync().Forget();
  Wait(2);
  EXPECT_FALSE(buttons_[1]->Object().IsActive());
  EXPECT_NEAR(HeightOf(0), top - distance / 2, 0.1f);
  EXPECT_NEAR(HeightOf(0) - HeightOf(2), distance, 0.1f);
  EXPECT_NEAR(HeightOf(3), bottom + distance / 2, 0.1f);
  EXPECT_EQ(palette_->buttonFrame->Size(), palette_->placeholderContainer->Box().Size());
}

TEST_F(NumberPaletteTest, AsManyButtonsAsAPictureHasFitOnTheScreen) {
  for (int i = 4; i < 10; ++i) AddButton(i);
  palette_->FitButtons(10);
  palette_->PlaceButtons();
  EXPECT_LT(HeightOf(0) - HeightOf(9) + buttons_[0]->RectTransform().WorldBounds().height,
            Screen::Current().Size().y);
}

TEST_F(NumberPaletteTest, AButtonWhoseSelectionIsCancelledRestsAtOnce) {
  CancellationSource selection;
  buttons_[0]->EnableSelectionFrameAsync(selection.Token()).Forget();
  Wait(0.1);
  EXPECT_GT(BodyScaleOf(0), 1);
  EXPECT_GT(burst_->burstImages[0]->Place().LocalScale().x, 0);
  selection.Cancel();
  EXPECT_EQ(BodyScaleOf(0), 1);
  EXPECT_EQ(burst_->burstImages[0]->Place().LocalScale().x, 0);

  buttons_[1]->EnableSelectionFrameAsync({}).Forget();
  Wait(0.5);
  EXPECT_NEAR(BodyScaleOf(1), 1.1f, 0.001f);
  EXPECT_EQ(burst_->burstImages[0]->Place().LocalScale().x, 0);
}

}  // namespace
}  // namespace App::PaintingScreen
