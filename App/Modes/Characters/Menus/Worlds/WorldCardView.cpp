#include "App/Modes/Characters/Menus/Worlds/WorldCardView.h"

#include "App/Shell/Ink.h"
#include "Scene/Templates.h"
#include "Text/Localization.h"

namespace App::Characters {
namespace {

using Shell::Ink;

constexpr const char* Template = "WorldCard";
constexpr float IconSize = 480;

BaseCardContent& AddIcon(UI::TouchArea& card, UI::Button& button) {
  UI::CanvasGroup& picture = UI::AddGroup(card, "Picture").Dock(UI::Top).Size(IconSize, IconSize);
  auto& content = picture.Object().AddComponent<BaseCardContent>();
  content.placeholderImage =
      UI::AddImage(picture, "Placeholder", "UI/SoftCircle").Untouchable().Size(IconSize, IconSize);
  content.icon = UI::AddImage(picture, "Icon").Alpha(0).Untouchable().Size(IconSize, IconSize);
  content.button = button;
  return content;
}

UI::Label& AddTitle(UI::TouchArea& card) {
  UI::Image& tag = UI::AddImage(card, "Tag", "UI/PillPaper").Untouchable().Dock(UI::Bottom).Size(420, 126);
  return UI::AddText(tag, "Title").Color(Ink).Untouchable().Stretch(36, 20, 36, 14).FitFont(58).OneLine();
}

void BuildCard(SceneObject& card) {
  auto& area = card.AddComponent<UI::TouchArea>();
  auto& button = card.AddComponent<UI::Button>().PressedScale(0.94f);
  auto& self = card.AddComponent<WorldCardView>();
  self.content = AddIcon(area, button);
  self.title = AddTitle(area);
  UI::Image& badge = UI::AddImage(area, "NewBadge", "UI/BadgeNew").Untouchable().Anchor(UI::TopRight);
  self.newContentNotification =
      badge.At(-70, -70).Hide().Object().AddComponent<NewContentNotificationComponent>();
  UI::Image& hat = UI::AddImage(area, "Hat", "UI/BadgeDone").Untouchable().Anchor(UI::TopRight);
  self.graduationCap = hat.At(-70, -70).Hide().Object();
}

}  // namespace

void WorldCardView::Show(const ContentDelivery::World& world, bool hasNewContent) {
  this->world = world;
  Object().SetName(world.name);
  ShowWorldName(*title, world.name);
  graduationCap->SetActive(world.isEducational);
  newContentNotification->SetActiveAsync(hasNewContent && !world.isEducational, Lifetime()).Forget();
}

void ShowWorldName(UI::Label& label, const std::string& world) {
  const std::string term = "pack-" + world;
  Localization::Current().Translate(term) ? label.Term(term) : label.Say(world);
}

void DefineWorldCard() { Templates::Current().Define(Template, BuildCard); }

WorldCardView& AddWorldCard(SceneObject& parent) {
  return Templates::Current().Instantiate(Template, parent).Get<WorldCardView>();
}

}  // namespace App::Characters
