#include "App/Onboarding/Layout/PageParts.h"

#include "Skeleton/SkeletonGraphic.h"

namespace App::Onboarding {
namespace {

constexpr float PillHeight = 140;

UI::Button& AddLook(UI::Parent choice, const std::string& name, const std::string& picture) {
  UI::Button& button = UI::MakeButton(UI::AddImage(choice, name, picture).HitAlpha(0.1f).Stretch());
  button.pressedTint = White;
  return button;
}

}  // namespace

UI::Image& AddScenery(UI::Parent parent, Vec2 size) {
  return UI::AddImage(parent, "Scenery", "Backgrounds/MenuDefault").Dock(UI::Bottom).Size(size);
}

UI::CanvasGroup& AddPage(UI::Parent parent, const std::string& name) {
  return UI::AddGroup(parent, name).Hide();
}

UI::Label& AddTitle(UI::Parent parent, const std::string& term) {
  return UI::AddTerm(parent, "Title", term, "font");
}

UI::Label& WithOutline(UI::Label& label) {
  TextStyle style = label.Style();
  style.outlineWidth = 0.1f;
  style.outlineColor = Ink;
  label.SetStyle(style);
  return label;
}

UI::Button& AddPill(UI::Parent parent, const std::string& name, const std::string& color,
                    const std::string& term, float width) {
  UI::Button& button = UI::AddButton(parent, name, "UI/Pill" + color).Size(width, PillHeight);
  UI::AddTerm(button, "Caption", term, "font").Stretch(30, 30, 30, 12).FitFont(52).Color(Ink);
  return button;
}

TwoStateButton& AddChoice(UI::Parent choices, const std::string& name, const std::string& picture,
                          const std::string& chosenPicture) {
  SceneObject& choice = UI::AddObject(choices, name);
  choice.AddComponent<PopsUp>().delay = 0.12f + 0.03f * float(choice.SiblingIndex());
  auto& button = choice.AddComponent<TwoStateButton>();
  button.disabledButton = AddLook(choice, "Disabled", picture).PressedScale(0.9f);
  button.enabledButton = AddLook(choice, "Enabled", chosenPicture);
  button.enabledButton->Object().AddComponent<PopsUp>().from = 0.8f;
  return button;
}

void AddCharacter(UI::Parent parent, const std::string& name, Vec2 at, float scale,
                  const std::string& greeting) {
  auto& character = UI::Add<UI::SkeletonGraphic>(parent, name).At(at).Scale(scale).Untouchable();
  character.SetAsset(CompanionNamed(name + "/" + name));
  character.State().SetAnimation(0, greeting, false);
  character.State().AddAnimation(0, "idle", true);
}

}  // namespace App::Onboarding
