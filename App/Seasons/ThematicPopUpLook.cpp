#include "App/Popups/QuestionWindow.h"
#include "App/Seasons/ThematicPopUp.h"
#include "Assets/Resources.h"
#include "Audio/Audio.h"

namespace App::Seasons {
namespace {

constexpr int AboveTheScreen = 110;
constexpr Color Ink = Color::Hex(0x43305A);

void AddPicture(UI::Image& panel, ThematicPopUp& self) {
  auto& friends = UI::Add<UI::SkeletonGraphic>(panel, "Friends").Untouchable().At(0, 6).Scale(0.95f);
  friends.SetAsset(Resources::Load<SkeletonAsset>("Seasonal/Seasonal"));
  self._animation = friends;
}

void AddAnswers(UI::Image& panel, ThematicPopUp& self) {
  self._declineButton =
      UI::AddButton(panel, "Decline", "UI/ButtonDecline").Anchor(UI::Bottom).At(-170, 24).Scale(1.15f);
  self._acceptButton =
      UI::AddButton(panel, "Accept", "UI/ButtonAccept").Anchor(UI::Bottom).At(170, 24).Scale(1.15f);
  self._closeButton = Popups::AddCloseButton(panel);
}

void BuildWindow(UI::CanvasGroup& window, ThematicPopUp& self) {
  UI::Image& panel = UI::AddImage(window, "Panel", "UI/PopupWindow").Size(1060, 880).At(0, 30);
  AddPicture(panel, self);
  UI::AddImage(panel, "Snow", "Menus/ThemeSnowEdge").Untouchable().Anchor(UI::Top).At(0, -6).Size(1020, 110);
  UI::AddImage(panel, "Holly", "Menus/ThemeHolly").Untouchable().Anchor(UI::TopLeft).At(60, -20).Turn(14);
  UI::Label& header = UI::AddText(panel, "Header");
  self._headerTitleLocalize = header.Anchor(UI::Top).At(0, -130).Size(820, 90).FitFont(68, 30).Color(Ink);
  UI::Label& question = UI::AddText(panel, "Question");
  self._bottomTextLocalize = question.Anchor(UI::Bottom).At(0, 160).Size(900, 80).FitFont(46, 24).Color(Ink);
  AddAnswers(panel, self);
}

}  // namespace

ThematicPopUp& AddThematicPopUp(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "ThematicCanvas", AboveTheScreen);
  SceneObject& object = canvas.Object().AddChild("ThematicPopUp", [](SceneObject& popup) {
    UI::RectOf(popup).Anchors({0, 0}, {1, 1}).Offsets({}, {});
    auto& self = popup.AddComponent<ThematicPopUp>();
    UI::Image& blackout = UI::AddImage(popup, "Blackout").Color(Black.WithAlpha(0)).Stretch();
    self._blackout = blackout;
    self._blackoutButton = UI::MakeButton(blackout);
    self._blackoutButton->pressedTint = White;
    UI::CanvasGroup& window = UI::AddGroup(popup, "Window").Anchor(UI::Center).Size(1000, 900);
    self._rect = window;
    BuildWindow(window, self);
    self._popUpMusic = SoundEvent("Sounds/SeasonalPopup");
    self._clickSound = SoundEvent("Sounds/ChooseTap");
  });
  return object.Get<ThematicPopUp>();
}

}  // namespace App::Seasons
