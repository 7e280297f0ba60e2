#include "App/Popups/QuestionWindow.h"

#include "Assets/Resources.h"
#include "Skeleton/SkeletonGraphic.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Popups {
namespace {

constexpr Color Ink = Color::Hex(0x43305A);

// Waves whenever the window appears.
class GreetingMascot : public Component {
 public:
  void OnEnabled() override {
    AnimationState& state = Object().Get<UI::SkeletonGraphic>().State();
    state.SetAnimation(0, "hello", false);
    state.AddAnimation(0, "idle", true);
  }
};

void AddMascot(UI::CanvasGroup& window) {
  auto& vexi = UI::Add<UI::SkeletonGraphic>(window, "Vexi").Untouchable().At(0, 30).Scale(0.75f);
  vexi.SetAsset(Resources::Load<SkeletonAsset>("VexiLom/VexiLom"));
  vexi.Object().AddComponent<GreetingMascot>();
}

UI::Button& AddAnswer(UI::Image& panel, const std::string& name, float x) {
  return UI::AddButton(panel, name, "UI/Button" + name).Anchor(UI::Bottom).At(x, 168).Scale(1.15f);
}

}  // namespace

UI::Button& AddCloseButton(UI::Parent panel) {
  UI::Button& close = UI::AddButton(panel, "Close", "UI/ButtonClose").Anchor(UI::TopRight).At(-18, -18);
  const float size = close.Box().Size().x;
  return close.Scale(Toolkit::ScreenUtils::FingerSizeUI(size * 0.8f) / size);
}

QuestionWindow BuildQuestionWindow(SceneObject& popup, const std::string& titleTerm) {
  UI::RectOf(popup).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  UI::Image& blackout = UI::AddImage(popup, "Blackout").Color(Black.WithAlpha(0)).Stretch();
  UI::Button& background = UI::MakeButton(blackout);
  background.pressedTint = White;

  UI::CanvasGroup& window = UI::AddGroup(popup, "Window").Size(900, 560);
  AddMascot(window);
  UI::Image& panel = UI::AddImage(window, "Panel", "UI/PopupWindow").Size(900, 520).At(0, -160);
  UI::AddImage(panel, "Drip", "UI/PopupDrip").Untouchable().Anchor(UI::Top).At(0, -46);
  UI::Label& title = UI::AddTerm(panel, "Title", titleTerm);
  title.Anchor(UI::Top).At(0, -178).Size(790, 130).FitFont(50, 28).Color(Ink);
  return {blackout,
          background,
          window,
          title,
          AddAnswer(panel, "Accept", 150),
          AddAnswer(panel, "Decline", -150),
          AddCloseButton(panel)};
}

}  // namespace App::Popups
