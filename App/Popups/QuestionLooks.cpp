#include "App/Popups/QuestionLooks.h"

#include "App/Shell/Ink.h"
#include "Skeleton/SkeletonGraphic.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Popups {
namespace {

using Shell::Ink;

void AddMascot(QuestionWindow& question) {
  auto& vexi = UI::Add<UI::SkeletonGraphic>(*question.window, "Vexi").Untouchable().At(0, 30).Scale(0.75f);
  vexi.SetAsset(CompanionNamed("VexiLom/VexiLom"));
  question.opening.Add(vexi, [&vexi] {
    vexi.State().SetAnimation(0, "hello", false);
    vexi.State().AddAnimation(0, "idle", true);
  });
}

UI::Button& AddAnswer(UI::Parent panel, const std::string& name, Vec2 place) {
  return UI::AddButton(panel, name, "UI/Button" + name).Anchor(UI::Bottom).At(place).Scale(1.15f);
}

}  // namespace

UI::Button& AddCloseButton(UI::Parent panel) {
  UI::Button& close = UI::AddButton(panel, "Close", "UI/ButtonClose").Anchor(UI::TopRight).At(-18, -18);
  const float size = close.Box().Size().x;
  return close.Scale(Toolkit::ScreenUtils::FingerSizeUI(size * 0.8f) / size);
}

void AddYesAndNo(QuestionWindow& question, UI::Parent panel, Vec2 place) {
  question.AnswersWith(Answer::Yes, AddAnswer(panel, "Accept", place));
  question.AnswersWith(Answer::No, AddAnswer(panel, "Decline", {-place.x, place.y}));
}

QuestionWindow& BuildMascotQuestion(SceneObject& popup, const std::string& titleTerm) {
  QuestionWindow& question = BuildQuestionWindow(popup, {900, 560});
  AddMascot(question);
  UI::Image& panel = UI::AddImage(*question.window, "Panel", "UI/PopupWindow").Size(900, 520).At(0, -160);
  UI::AddImage(panel, "Drip", "UI/PopupDrip").Untouchable().Anchor(UI::Top).At(0, -46);
  UI::Label& title = UI::AddTerm(panel, "Title", titleTerm);
  title.Anchor(UI::Top).At(0, -178).Size(790, 130).FitFont(50, 28).Color(Ink);
  AddYesAndNo(question, panel, {150, 168});
  question.AnswersWith(Answer::None, AddCloseButton(panel));
  return question;
}

}  // namespace App::Popups
