#include "Async/Background.h"
#include "Engine/UI/Screenful.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"
#include "Workshop/Behaviours/ForEditors.h"
#include "Workshop/Behaviours/LayoutHelpers.h"
#include "Workshop/Behaviours/OlderHelpers.h"
#include "Workshop/Behaviours/Pulse.h"
#include "Workshop/Behaviours/SmallBehaviours.h"
#include "Workshop/Behaviours/TextFixers.h"
#include "Workshop/Files/BigFileTransfer.h"
#include "Workshop/Motion/BezierMoving.h"
#include "Workshop/Motion/PictureExtensions.h"
#include "Workshop/Motion/SceneObjectExtension.h"
#include "Workshop/Motion/TransformExtension.h"
#include "Workshop/Motion/TweenExtension.h"
#include "Workshop/Numbers/Panels.h"
#include "Workshop/Overlays/Overlays.h"
#include "Workshop/Pages/AutoFlip.h"
#include "Workshop/Pixels/RedPixelCounter.h"
#include "Workshop/Samples/LanguageSamples.h"
#include "Workshop/Shelf/RectsPositionSaver.h"
#include "Workshop/Stars/PathFollowerDebug.h"
#include "Workshop/Texts/MissingLetters.h"

namespace Workshop {
namespace {

using namespace Engine;

class PartsTest : public UI::UITest {
 protected:
  PartsTest() { Folders::Current().Use(folder_ / "files", folder_ / "cache"); }
  SceneObject& Add(const SceneObject::Builder& build) { return canvas_->Object().AddChild("Part", build); }

  TempFolder folder_;
};

TEST_F(PartsTest, PulseRestsThenGrowsAndGoesOnWhereItWasStopped) {
  SceneObject& object = Add([](SceneObject& part) { part.AddComponent<Pulse>().pulseDelay = 1; });
  const auto scale = [&] { return object.Place().LocalScale().x; };
  Step(58);
  EXPECT_EQ(scale(), 1);
  Step(32);
  EXPECT_NEAR(scale(), 1.1f, 0.01f);
  object.SetActive(false);
  Step(60);
  EXPECT_NEAR(scale(), 1.1f, 0.01f);
  object.SetActive(true);
  Step(35);
  EXPECT_GT(scale(), 1.05f) << "the second of the group needs no rest";
}

TEST_F(PartsTest, TwoQuickTapsOnTheFrameRateBeginTheSceneAnew) {
  int beginnings = 0;
  Scenes::Current().Define("Bench", [&](SceneObject& scene) {
    ++beginnings;
    UI::AddText(UI::AddCanvas(scene, "Screen"), "FPS").Object().AddComponent<FPSMeter>();
  });
  Scenes::Current().Load("Bench").Forget();
  Step(2);
  beginnings = 0;
  const auto tapTwice = [&](int framesBetween) {
    Tap({640, 360});
    Step(framesBetween);
    Tap({640, 360});
    Step(30);
    return std::exchange(beginnings, 0);
  };
  EXPECT_EQ(tapTwice(30), 0);
  EXPECT_EQ(tapTwice(3), 1);
}

TEST_F(PartsTest, AnObjectFollowsItsPathsRoundAndRoundWithItsTopAhead) {
  SceneObject& object = Add([](SceneObject& part) {
    auto& mover = part.AddComponent<MovableObject>();
    mover.speed = 0.1f;
    mover.bezierPaths = {{{{{0, 0}, {100, 0}, {200, 0}, {300, 0}}}}};
  });
  Step(6);
  EXPECT_GT(object.Place().LocalPosition().x, 50);
  EXPECT_NEAR(object.Place().LocalRotation(), -90, 0.01f);
  float smallest = 300;
  for (int i = 0; i < 20; ++i) Step(), smallest = std::min(smallest, object.Place().LocalPosition().x);
  EXPECT_LT(smallest, 50) << "it began anew";
}

TEST_F(PartsTest, APageFallsToTheNearerSide) {
  Book* book = nullptr;
  Add([&](SceneObject& part) {
    part.AddComponent<UI::RectTransform>();
    book = &AddBook(part, {100, 80});
  });
  book->bookPages.resize(4);
  struct Case {
    float from, to;
    int page;
  };
  for (const Case& turn : {Case{100, 40, 0}, {100, -60, 2}, {-100, -40, 2}, {-100, 60, 0}}) {
    turn.from > 0 ? book->DragRightPageToPoint({turn.from, -40})
                  : book->DragLeftPageToPoint({turn.from, -40});
    book->UpdateBookToPoint({turn.to, -30});
    book->ReleasePage();
    Step(20);
    EXPECT_EQ(book->currentPage, turn.page) << turn.from << " to " << turn.to;
  }
  EXPECT_FALSE(book->DragLeftPageToPoint({}));
}

TEST_F(PartsTest, AnglesAreWholeAndShort) {
  auto& rotation = Add([](SceneObject& part) {
                     auto& self = part.AddComponent<Numbers::RotationDebug>();
                     self.inputField = UI::AddInputField(part, "Input");
                     self.resetButton = UI::AddButton(part, "Reset");
                   }).Get<Numbers::RotationDebug>();
  const struct {
    const char* typed;
    float angle;
  } cases[] = {{"1234", 123}, {"12.5", 123}, {"-45", -45}, {"", 0}, {"99999999999", 0}};
  for (const auto& [typed, angle] : cases) {
    rotation.EndEdit(typed);
    EXPECT_EQ(Numbers::DebugSettings::RotationAngle(), angle) << typed;
  }
}

TEST_F(PartsTest, ACoverTakesTouchesUntilItIsGone) {
  ScreenTransition& cover = ScreenTransition::Instance();
  cover.autoMode = false;
  cover.ShowBlinds(0.2f).Forget();
  Step(30);
  EXPECT_EQ(cover.imageForTransition->GetColor(), White);
  EXPECT_TRUE(cover.imageForTransition->isTouchable);
  cover.HideBlinds(0.2f).Forget();
  Step(30);
  EXPECT_FALSE(cover.imageForTransition->isTouchable);
}

TEST_F(PartsTest, AWindowGoesOnceItHasShrunk) {
  Ref<Popup> popup;
  Add([&](SceneObject& part) {
    popup = part.AddComponent<Popup>();
    popup->window = part.AddChild("Window");
  });
  EXPECT_FALSE(popup->Object().IsActive());
  popup->Show();
  Step(30);
  popup->Hide();
  Step(5);
  EXPECT_TRUE(popup->Object().IsActive());
  Step(30);
  EXPECT_FALSE(popup->Object().IsActive());
}

TEST_F(PartsTest, AFailedWriteIsTold) {
  std::vector<bool> told;
  const auto hear = [&](bool isWritten) { told.push_back(isWritten); };
  Files::WriteText(folder_ / "file", "in the way");
  BigFileTransfer::WriteAllBytesAsync(Bytes(3000000, 7), folder_ / "big", hear).Forget();
  Background::Current().Finish();
  Step();
  BigFileTransfer::WriteAllBytesAsync(Bytes(3), folder_ / "file/below", hear).Forget();
  Background::Current().Finish();
  Step();
  EXPECT_EQ(told, (std::vector<bool>{true, false}));
  EXPECT_EQ(Files::Read(folder_ / "big"), Bytes(3000000, 7));
}

TEST_F(PartsTest, RedPixelsAreFoundOnTheirPlaceOfTheMesh) {
  Engine::Image image(4, 4);
  for (const int x : {1, 3}) image.Row(2)[4 * x] = image.Row(2)[4 * x + 3] = 255;
  const Texture texture(image);
  EXPECT_EQ(RedPixels(texture, Rect::FromCorners({0, 0}, {0.5f, 1})), (std::vector<Vec2>{{0.25f, 0.5f}}));
  Mesh mesh;
  mesh.vertices = {{{10, 0}, {0, 0}, White}, {{20, 0}, {1, 0}, White}, {{10, 10}, {0, 1}, White}};
  mesh.parts = {{0, 1, 2}};
  EXPECT_EQ(PlaceOnMesh(mesh, {0.25f, 0.5f}), (Vec2{12.5f, 5}));
  EXPECT_FALSE(PlaceOnMesh(mesh, {0.75f, 0.5f}));
}

TEST_F(PartsTest, WhatIsStillThereGoesBackToItsPlace) {
  UI::Image &moved = UI::AddImage(*canvas_, "Moved").Dock(UI::TopLeft).At(30, -40).Size(50, 60),
            &gone = UI::AddImage(*canvas_, "Gone");
  Scenes::Current().Define("Empty", [](SceneObject&) {});
  Scenes::Current().Load("Empty").Forget();
  Step();
  const auto saver = MakeTracked<RectsPositionSaver>();
  saver->SaveProperties().Forget();
  moved.Stretch(7);
  gone.Object().Destroy();
  saver->RevertRects().Forget();
  Step(3);
  EXPECT_EQ(moved.Box().AnchoredPosition(), (Vec2{30, -40}));
  EXPECT_EQ(moved.Box().Size(), (Vec2{50, 60}));
}

TEST_F(PartsTest, TagsAreNoLetters) {
  const struct {
    const char* text;
    bool isCaseSensitive;
    Letters letters;
  } cases[] = {{"é[param:x]é", true, {U'é'}},
               {"é", false, {U'é', U'É'}},
               {"[term:", true, {U'[', U't', U'e', U'r', U'm', U':'}}};
  for (const auto& [text, isCaseSensitive, letters] : cases) {
    Letters found;
    QnLocUtilities::AppendToCharSet(found, text, isCaseSensitive);
    EXPECT_EQ(found, letters) << text;
  }
}

TEST_F(PartsTest, ACultureChoosesTheLanguage) {
  struct Case {
    const char *tag, *language;
  };
  for (const Case& one : {Case{"en-GB", "English"},
                          {"zh-TW", "Chinese (Traditional)"},
                          {"zh-CN", "Chinese (Simplified)"},
                          {"es-MX", "Spanish"},
                          {"fil-PH", "Filipino"},
                          {"fi-FI", "Finnish"}})
    EXPECT_EQ(LanguageOfCulture(one.tag), one.language) << one.tag;
}

TEST_F(PartsTest, TextsAreMendedWithinTheFrame) {
  SceneObject& object = Add(nullptr);
  UI::Label& label = object.AddComponent<UI::Label>().Say("5 - years\r\nold\nnow");
  object.AddComponent<OneLineText>().ChangeText();
  object.AddComponent<YearTextTrimmer>().Trim();
  Step();
  EXPECT_EQ(label.Text(), "years old now");
  label.Say("12 3");
  object.Get<YearTextTrimmer>().Trim();
  Step();
  EXPECT_EQ(label.Text(), "");
}

TEST_F(PartsTest, SwitchesOnlyWholePairsOfShapes) {
  SceneObject& shapes = Add(nullptr);
  auto& controller = shapes.AddComponent<DrawingCollidersController>();
  SceneObject &pair = shapes.AddChild("Pair"), &half = shapes.AddChild("Half");
  auto& outer = pair.AddComponent<PolygonCollider>();
  auto& inner = pair.AddChild("Inner").AddComponent<PolygonCollider>();
  auto& lonely = half.AddChild("Inner").AddComponent<PolygonCollider>();
  controller.SwitchColliders(false);
  EXPECT_FALSE(outer.IsEnabled() || inner.IsEnabled());
  EXPECT_TRUE(lonely.IsEnabled());
}

}  // namespace
}  // namespace Workshop
