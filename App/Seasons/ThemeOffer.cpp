#include "App/Seasons/ThemeOffer.h"

#include "App/Popups/QuestionLooks.h"
#include "App/Seasons/ThemeChecker.h"
#include "App/Shell/Ink.h"

namespace App::Seasons {
namespace {

using Popups::Answer;
using Shell::Ink;

constexpr int AboveTheScreen = 110;

struct OfTheRun {
  bool wasOffered = false;
};

UI::Label& AddWords(UI::Image& panel, const std::string& name, const std::string& term) {
  return UI::AddText(panel, name).Term(term + "-title", term + "-font").Color(Ink);
}

void Decorate(UI::Image& panel) {
  UI::AddImage(panel, "Snow", "Menus/ThemeSnowEdge").Untouchable().Anchor(UI::Top).At(0, -6).Size(1020, 110);
  UI::AddImage(panel, "Holly", "Menus/ThemeHolly").Untouchable().Anchor(UI::TopLeft).At(60, -20).Turn(14);
  AddWords(panel, "Header", "thematic-pop-up-header")
      .Anchor(UI::Top)
      .At(0, -130)
      .Size(820, 90)
      .FitFont(68, 30);
  AddWords(panel, "Question", "thematic-pop-up-bottom")
      .Anchor(UI::Bottom)
      .At(0, 160)
      .Size(900, 80)
      .FitFont(46, 24);
}

void BuildThemeOffer(SceneObject& popup) {
  Popups::QuestionWindow& question = Popups::BuildQuestionWindow(popup, {1000, 900});
  question.darkness = 0.85f;
  question.hearsKeyOnItsWay = false;
  UI::Image& panel = UI::AddImage(*question.window, "Panel", "UI/PopupWindow").Size(1060, 880).At(0, 30);
  auto& offer = popup.AddComponent<ThemeOffer>();
  offer.question = question;
  offer.friends = UI::Add<UI::SkeletonGraphic>(panel, "Friends").Untouchable().At(0, 6).Scale(0.95f);
  offer.friends->SetAsset(CompanionNamed("Seasonal/Seasonal"));
  Decorate(panel);
  Popups::AddYesAndNo(question, panel, {170, 24});
  question.AnswersWith(Answer::None, Popups::AddCloseButton(panel));
}

}  // namespace

void ThemeOffer::Offer() {
  if (ThematicMode::HasChoice() || std::exchange(OfRun<OfTheRun>().wasOffered, true)) return;
  const ThematicEventSettings& season = ThematicEventSettings::Current();
  if (!season.IsPopUpHasBeenShownAtLeastOnce()) season.SaveAsShownAtLeastOnce();
  question->closing.Add(*this, &ThemeOffer::TakeAnswer);
  question->gone.Add(*this, &ThemeOffer::TellAnswer);
  question->Open();
  friends->State().completed.Add(*this, &ThemeOffer::OnCycleEnded);
  friends->State().SetAnimation(0, "action", true);
  PlayMusic();
  AllEvents().onPopUpActivatedAction();
}

void ThemeOffer::PlayMusic() {
  _music.Stop();
  _music.Play();
}

void ThemeOffer::TakeAnswer(Answer answer) {
  if (answer != Answer::None) ThematicMode::SaveChoice(answer == Answer::Yes);
  friends->State().completed.Remove(*this, &ThemeOffer::OnCycleEnded);
  _music.Stop();
  AllEvents().onPopUpClosedAction();
}

void ThemeOffer::TellAnswer(Answer answer) {
  answer == Answer::Yes ? AllEvents().onAcceptButtonClicked() : AllEvents().onDeclineButtonClicked();
}

ThemeOffer& AddThemeOffer(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "ThematicCanvas", AboveTheScreen);
  return canvas.Object().AddChild("ThematicPopUp", BuildThemeOffer).Get<ThemeOffer>();
}

}  // namespace App::Seasons
