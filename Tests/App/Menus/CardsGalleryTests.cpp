#include <gtest/gtest.h>

#include "App/Menus/CardsGallery/CardProgressUpdatedStateChecker.h"
#include "App/Menus/CardsGallery/CardsViewFactory.h"
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"
#include "Support/TempFolder.h"
#include "UI/UI.h"

namespace App::Menus {
namespace {

void BuildCard(SceneObject& card) {
  auto& view = card.AddComponent<GalleryCardView>();
  view.rect = UI::RectOf(card);
  view.button = UI::MakeButton(card.AddComponent<UI::Image>());
  view.defaultIconImage = UI::AddImage(card, "Icon");
  view.loadedIconImage = UI::AddImage(card, "Drawing").Hide();
}

class CardsGalleryTest : public testing::Test, protected ICardsParentProvider {
 protected:
  CardsGalleryTest() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    WindowSettings::Current().headless = true;
    Templates::Current().Define("Card", BuildCard);
    Scenes::Current().Persistent().AddChild("Menu", [this](SceneObject& menu) {
      cards_ = UI::AddCanvas(menu, "Cards").Object();
      menu.AddScope([this](Scope::Builder& builder) {
        builder.RegisterInstance(mode_);
        builder.Register<DrawnPictures>();
      });
    });
    factory_.Initialize();
  }

  SceneObject& CardsParent() const override { return *cards_; }

  GalleryCardView& ShowCard(const std::string& name, std::shared_ptr<IIconShowStrategy> strategy) {
    const auto& data = data_.emplace_back(std::make_unique<CardDataBase>(name, nullptr, TemplateReference()));
    GalleryCardView& card = factory_.GetCard(*data);
    card.Init(*data, std::move(strategy));
    return card;
  }

  void SaveDrawing(const std::string& name, const Bytes& file) {
    Files::Write(Folders::Current().Persistent() / "coloring" / name / "icon.png", file);
  }

  void Play(double seconds) {
    for (double gone = 0; gone < seconds; gone += 0.05) {
      FrameLoop::Current().Step(0.05);
      Background::Current().Finish();
    }
  }

  bool Shows(const GalleryCardView& card, const std::string& part) {
    return card.Rect().Object().FindChild(part)->IsActive();
  }

  TempFolder folder_;
  Engine::Run run_;
  Game::GameMode mode_{.saves = "coloring"};
  Ref<SceneObject> cards_;
  GalleryViewConfiguration configuration_{"Card"};
  CardsViewFactory factory_{configuration_, *this};
  std::vector<std::unique_ptr<CardDataBase>> data_;
};

TEST_F(CardsGalleryTest, NumbersAreSetApartInAnalytics) {
  for (const auto& [file, name] :
       {std::pair{"cat", "cat"}, {"cat12", "cat_12"}, {"a1b22", "a_1b_22"}, {"7", "_7"}})
    EXPECT_EQ(CardDataBase(file, nullptr, {}).AnalyticsName(), name);
}

TEST_F(CardsGalleryTest, ACardShowsWhatTheChildHasDrawn) {
  SaveDrawing("lion", EncodePng(Engine::Image(4, 4)));
  SaveDrawing("broken", Bytes(20));
  const auto strategy = std::make_shared<EnableShowStrategy>();
  GalleryCardView& fresh = ShowCard("cat", strategy);
  GalleryCardView& drawn = ShowCard("lion", strategy);
  GalleryCardView& broken = ShowCard("broken", strategy);
  EXPECT_FALSE(Shows(drawn, "Icon"));
  Play(2);
  EXPECT_TRUE(Shows(drawn, "Drawing"));
  for (const GalleryCardView* card : {&fresh, &broken}) {
    EXPECT_TRUE(Shows(*card, "Icon"));
    EXPECT_FALSE(Shows(*card, "Drawing"));
  }
}

TEST_F(CardsGalleryTest, TheLastPictureFadesIn) {
  SaveDrawing("lion", EncodePng(Engine::Image(4, 4)));
  const auto strategy = std::make_shared<FadeWithParticleShowStrategy>(nullptr, nullptr, SoundEvent());
  GalleryCardView& card = ShowCard("lion", strategy);
  Play(0.2);
  EXPECT_FALSE(Shows(card, "Drawing"));
  Play(0.5);
  const float alpha = card.Rect().Object().FindChild("Drawing")->Get<UI::Image>().GetColor().a;
  EXPECT_GT(alpha, 0);
  EXPECT_LT(alpha, 1);
}

TEST_F(CardsGalleryTest, OnlyOnePictureIsMarkedAsChanged) {
  CardProgressUpdatedStateChecker checker("scratch");
  EXPECT_FALSE(checker.HasProgressUpdated());
  checker.SetProgressUpdated("lion");
  checker.SetProgressUpdated("cat");
  EXPECT_FALSE(checker.IsCardProgressUpdated("lion"));
  EXPECT_TRUE(checker.IsCardProgressUpdated("cat"));
  CardProgressUpdatedStateChecker otherMode("mandala");
  EXPECT_FALSE(otherMode.IsCardProgressUpdated("cat"));
  otherMode.ClearState();
  EXPECT_TRUE(checker.HasProgressUpdated());
  checker.ClearState();
  EXPECT_FALSE(checker.HasProgressUpdated());
}

}  // namespace
}  // namespace App::Menus
