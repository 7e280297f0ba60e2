/*
 * A popup with callbacks for reset, continue and hide. Show stores them before it makes the popup
 * visible, and Answer runs one and hides the popup again. AddChooseDrawingSavePopup builds the
 * objects, switched off and stretched over the parent, and fills in the component's fields.
 */
#include "App/Modes/Characters/Screen/ChooseDrawingSavePopup.h"

#include "Storage/Files.h"
#include "Storage/Png.h"

namespace App::Characters {

void ChooseDrawingSavePopup::OnCreated() {
  resetButton->OnClick(*this, &ChooseDrawingSavePopup::HandleReset);
  continueButton->OnClick(*this, &ChooseDrawingSavePopup::HandleContinue);
  closeButton->OnClick(*this, &ChooseDrawingSavePopup::HandleClose);
  // The shade around the window closes the popup just as the close button does; it is optional.
  if (closeButtonBg) closeButtonBg->OnClick(*this, &ChooseDrawingSavePopup::HandleClose);
}

void ChooseDrawingSavePopup::Show(Callback onReset, Callback onContinue, Callback onHide, bool isColoring) {
  if (isColoring) savedIcon->SetSprite(spriteColoring);
  _onReset = std::move(onReset);
  _onContinue = std::move(onContinue);
  _onHide = std::move(onHide);
  popupBg->Object().SetActive(true);
  Object().SetActive(true);
}

void ChooseDrawingSavePopup::Hide() {
  popupBg->Object().SetActive(false);
  Object().SetActive(false);
}

void ChooseDrawingSavePopup::Answer(Callback callback) {
  _commonSounds->PlaySound_ChooseTap();
  // The popup is still open while the callback runs and is hidden afterwards, so a callback that
  // calls Show on it again would see it close. An empty callback is allowed: then the popup just
  // closes.
  if (callback) callback();
  Hide();
}

ChooseDrawingSavePopup& AddChooseDrawingSavePopup(UI::Parent parent) {
  SceneObject& popup = UI::AddObject(parent, "Choose Drawing Save");
  UI::RectOf(popup).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  popup.SetActive(false);
  UI::Image& shade = UI::AddImage(popup, "Shade").Color(Black.WithAlpha(0.85f)).Stretch();
  UI::Button& background = UI::MakeButton(shade);
  // A white tint leaves the shade's colour as it is, so the whole screen doesn't flicker when it
  // is pressed.
  background.pressedTint = White;
  UI::Image& window = UI::AddImage(popup, "Window", "UI/PopupWindow").Size(900, 640);
  UI::Image& icon =
      UI::AddImage(window, "Saved Icon").KeepProportions().Untouchable().At(0, 90).Size(360, 300);

  auto& self = popup.AddComponent<ChooseDrawingSavePopup>();
  // OnCreated uses the buttons, so these fields must be set by the time it runs.
  self.popupBg = shade;
  self.savedIcon = icon;
  self.spriteColoring = UI::SpriteNamed("Tools/Brush");
  // Reset and continue lie at -170 and 170, the same distance from the middle of the window's
  // lower edge.
  self.resetButton = UI::AddButton(window, "Reset", "UI/ButtonReplay").Anchor(UI::Bottom).At(-170, 130);
  self.continueButton = UI::AddButton(window, "Continue", "UI/ButtonPlay").Anchor(UI::Bottom).At(170, 130);
  self.closeButton = UI::AddButton(window, "Close", "UI/ButtonClose").Anchor(UI::TopRight).At(-18, -18);
  self.closeButtonBg = background;
  return self;
}

}  // namespace App::Characters
