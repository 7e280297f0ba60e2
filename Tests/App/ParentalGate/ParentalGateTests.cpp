#include "App/BackButton/EscapeButtonClickHandler.h"
#include "App/ParentalGate/SumGate.h"
#include "Engine/UI/Screenful.h"
#include "Support/ImpatientChild.h"
#include "Support/PlayedSounds.h"
#include "Text/Localization.h"

namespace App::ParentalGate {
namespace {

TEST(SumTest, HasTwoDigitsAndNoCarry) {
  Random random(1);
  for (int i = 0; i < 2000; ++i) {
    const bool isDifficult = i % 2 == 1;
    const Sum sum = Sum::Make(random, isDifficult);
    const std::string told = std::to_string(sum.left) + " + " + std::to_string(sum.right);
    EXPECT_EQ((isDifficult ? sum.right : sum.left) % 10, 0) << told;
    EXPECT_THAT(sum.Answer(), testing::AllOf(testing::Ge(21), testing::Le(88))) << told;
    EXPECT_EQ(sum.left % 10 + sum.right % 10, sum.Answer() % 10) << told;
    EXPECT_NE(sum.Answer() % 10, 0) << told;
  }
}

class ParentalGateTest : public UI::UITest {
 protected:
  ParentalGateTest() : gate_(*SumGate::Instance()) {}

  void Ask() {
    gate_.Show({gate_, [this] { ++opened_; }}, {gate_, [this] { ++refused_; }});
    Step(60);
  }
  int Answer() const { return gate_.Look().sumDisplay->Question().Answer(); }
  void Type(int digit) { Tap(*gate_.Look().numberButtons[std::size_t(digit)]); }
  void Type(int tens, int ones) { Type(tens), Type(ones); }
  std::string Typed() const {
    const auto& numbers = gate_.Look().sumDisplay->numbersText;
    return numbers[4]->Text() + numbers[5]->Text();
  }

  SumGate& gate_;
  int opened_ = 0, refused_ = 0;
};

TEST_F(ParentalGateTest, OpensForTheRightAnswerOnly) {
  Ask();
  const int first = Answer();
  Type(first / 10, first % 10 == 9 ? 1 : 9);
  Step(150);
  EXPECT_EQ(opened_ + refused_, 0);
  EXPECT_EQ(Typed(), "") << "another sum";
  Type(0);
  Type(Answer() / 10);
  EXPECT_EQ(Typed(), std::to_string(Answer() / 10)) << "the 0 gave way";
  Type(Answer() % 10);
  Step(70);
  EXPECT_EQ(opened_, 1);
  EXPECT_EQ(refused_, 0);
  EXPECT_FALSE(gate_.isPopupShown);
}

TEST_F(ParentalGateTest, ItsPromptsTakeTurns) {
  Screen::Current().Set(320, 200, 40);  // quick to draw
  Localization::Current().SetLanguage("Spanish");
  const auto& sounds = Play::PlayedSounds();
  std::set<std::string> prompts;
  for (int i = 0; i < 100 && prompts.size() < 5; ++i) {
    Ask();
    for (const Play::PlayedSound& played : sounds)
      if (played.clip.starts_with("title-")) prompts.insert(played.clip);
    Type(Answer() / 10, Answer() % 10);
    Step(120);
  }
  EXPECT_EQ(prompts.size(), 5u);
}

TEST_F(ParentalGateTest, GoesAwayWithOneTap) {
  const std::vector<std::function<void()>> ways{
      [&] { Tap(*gate_.Look().closeButton); },
      [&] { Tap({30, 30}); },
      [&] { Input::Current().KeyDown(Key::Back), Step(2), Input::Current().KeyUp(Key::Back); },
  };
  SceneObject& keys = Scenes::Current().Persistent().AddChild("Keys");
  keys.AddComponent<BackButton::EscapeButtonClickHandler>();
  for (std::size_t i = 0; i < ways.size(); ++i) {
    Ask();
    ways[i]();
    Step(50);
    EXPECT_EQ(refused_, int(i) + 1);
    EXPECT_FALSE(gate_.isPopupShown);
    ways[i]();
    Step(50);
    EXPECT_EQ(refused_, int(i) + 1) << "nobody hears of it while it is hidden";
  }
}

TEST_F(ParentalGateTest, TheDigitsRestAfterThreeWrongSumsInARow) {
  Screen::Current().Set(320, 200, 40);  // quick to draw
  const auto err = [&] { Type(1, 1), Step(120); };
  const auto takesDigits = [&] {
    Type(0);
    return Typed() == "0";
  };
  Ask();
  err(), err();
  EXPECT_TRUE(takesDigits());
  err();
  EXPECT_FALSE(takesDigits());
  Tap(*gate_.Look().closeButton);
  Step(50);
  EXPECT_EQ(refused_, 1);
  Ask();
  Step(300);
  EXPECT_FALSE(takesDigits()) << "opened anew, after 9 seconds";
  Step(90);
  EXPECT_TRUE(takesDigits());
  err();
  EXPECT_FALSE(takesDigits()) << "each further one";
  Step(500);
  Type(Answer() / 10, Answer() % 10);
  Step(70);
  EXPECT_EQ(opened_, 1);
  Ask();
  err();
  EXPECT_TRUE(takesDigits()) << "the right one began the count anew";
}

TEST_F(ParentalGateTest, TheAnswerCanBeTypedWhileItCanBeTapped) {
  const auto type = [](int number) { Input::Current().Typed(std::to_string(number)), Step(); };
  gate_.Show({gate_, [this] { ++opened_; }});
  Step(2);
  type(Answer());
  EXPECT_EQ(Typed(), "") << "the sum is on its way";
  Step(60);
  type(11);
  type(Answer());
  Step(150);
  EXPECT_EQ(opened_, 0) << "the next one is on its way";
  type(Answer());
  Step(70);
  EXPECT_EQ(opened_, 1);
}

TEST_F(ParentalGateTest, AFingerThatWasForgottenOnTheGlassStopsNobodyForLong) {
  Screen::Current().Set(320, 200, 40);  // quick to draw
  Ask();
  Type(2);
  ScriptedFinger forgotten{2};
  forgotten.Press(PlaceOf(*gate_.Look().title));
  Step(60);
  Type(1);
  EXPECT_EQ(Typed(), "");
  Step(640);
  Type(1);
  EXPECT_EQ(Typed(), "1");
}

TEST_F(ParentalGateTest, DrummingOnTheKeyboardNeverOpensIt) {
  Screen::Current().Set(320, 200, 40);  // quick to draw
  Random random(5);
  const auto anyKey = [&] { return Key(int(Key::Others) + random.Range(0, 6)); };
  for (int stroke = 0; stroke < 2000; ++stroke) {
    if (!gate_.isPopupShown) gate_.Show({gate_, [this] { ++opened_; }});
    Input::Current().KeyDown(anyKey());
    Input::Current().Typed(std::to_string(random.Range(0, 10)));
    if (random.Range(0, 2) == 0) Input::Current().KeyUp(anyKey());
    Step(6);
  }
  EXPECT_EQ(opened_, 0);
}

TEST_F(ParentalGateTest, DrummingNeverOpensIt) {
  Screen::Current().Set(320, 200, 40);  // quick to draw
  for (int minute = 0; minute < 4; ++minute) {
    Play::ImpatientChild child(minute);
    for (int frame = 0; frame < 3600; ++frame) {
      if (!gate_.isPopupShown) gate_.Show({gate_, [this] { ++opened_; }});
      child.Act();
      Step();
    }
    child.LiftAll();
    Step(2);
  }
  EXPECT_EQ(opened_, 0);
}

}  // namespace
}  // namespace App::ParentalGate
