#include "App/Modes/Characters/Menus/Cards/CharacterCardView.h"
#include "App/Shell/Ink.h"
#include "Scene/Templates.h"

namespace App::Characters {
namespace {

constexpr const char* Template = "CharacterCard";
constexpr float ShadowHeight = 18, FrameWidth = 34;

BaseCardContent& AddPicture(UI::Image& frame, UI::Button& button) {
  UI::Image& window = UI::AddImage(frame, "Window", "UI/CardWindow").Untouchable().Stretch(FrameWidth);
  auto& content = window.Object().AddComponent<BaseCardContent>();
  content.placeholderImage = UI::AddImage(window, "Placeholder", "UI/Star").Alpha(0.4f).Untouchable();
  content.icon = UI::AddImage(window, "Icon").Alpha(0).KeepProportions().Untouchable().Stretch(12);
  content.button = button;
  return content;
}

LoadingComponent& AddDownloadMark(UI::Image& frame) {
  UI::CanvasGroup& mark = UI::AddGroup(frame, "Download").Stretch(FrameWidth).Hide();
  auto& loading = mark.Object().AddComponent<LoadingComponent>();
  UI::CanvasGroup& shade = UI::AddGroup(mark, "Shade").Alpha(0.35f).Stretch();
  loading.shadow =
      UI::AddImage(shade, "Dark", "UI/CardWindow").Color(Shell::Ink.WithAlpha(0)).Untouchable().Stretch();
  loading.loadingProgressBackground =
      UI::AddImage(mark, "Circle", "UI/SoftCircle").Alpha(0).Untouchable().Size(190, 190);
  loading.loadingArrowImage = UI::AddImage(mark, "Arrow", "UI/DownloadArrow").Alpha(0).Untouchable();
  loading.loadingProgressIndicator = UI::AddImage(mark, "Spinner", "UI/Spinner").Alpha(0).Untouchable();
  return loading;
}

template <class Badge>
Badge& AddBadge(UI::Image& card, const std::string& name, const std::string& sprite, Vec2 corner) {
  UI::Image& badge = UI::AddImage(card, name, sprite).Untouchable().Anchor(corner).Hide();
  badge.At((Vec2{0.5f, 0.5f} - corner) * 70);
  return badge.Object().AddComponent<Badge>();
}

void BuildCard(SceneObject& card) {
  UI::Image& shadow = card.AddComponent<UI::Image>().Sprite("UI/CardFace");
  UI::Image& frame = UI::AddImage(card, "Frame", "UI/CardFace").Untouchable().Stretch(0, ShadowHeight, 0, 0);
  auto& colors = frame.Object().AddComponent<FrameCardComponent>();
  colors.shadow = shadow;
  colors.frame = frame;

  auto& self = card.AddComponent<CharacterCardView>();
  self.frame = colors;
  UI::Button& button = UI::MakeButton(shadow).PressedScale(0.95f);
  button.disabledTint = White;  // the card looks the same while it can't be tapped
  self.content = AddPicture(frame, button);
  self.loading = AddDownloadMark(frame);
  self.paintingInProgress =
      AddBadge<PaintingInProgressComponent>(shadow, "InProgress", "UI/BadgeInProgress", UI::BottomRight);
  self.newContentNotification =
      AddBadge<NewContentNotificationComponent>(shadow, "NewBadge", "UI/BadgeNew", UI::TopRight);
}

}  // namespace

void DefineCharacterCard() { Templates::Current().Define(Template, BuildCard); }

CharacterCardView& AddCharacterCard(SceneObject& parent) {
  return Templates::Current().Instantiate(Template, parent).Get<CharacterCardView>();
}

}  // namespace App::Characters
