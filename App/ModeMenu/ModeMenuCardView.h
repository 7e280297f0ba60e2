#pragma once
#include "App/ModeMenu/ModeMenuSettings.h"
#include "Audio/SoundEvent.h"
#include "Skeleton/SkeletonGraphic.h"
#include "UI/UI.h"

namespace App::ModeMenu {

// The card of one mode, a little living picture.
class ModeMenuCardView : public Component {
 public:
  static constexpr Vec2 DesignSize{426, 526};

  Event<ModeMenuCardView&> OnModeSelect;
  Required<UI::Button> _button{*this, "_button"};
  Required<UI::SkeletonGraphic> _skeleton{*this, "_skeleton"};
  Required<SceneObject> _newContentNotification{*this, "_newContentNotification"};

  UI::RectTransform& Rect() const { return UI::RectOf(Object()); }
  const std::string& ModeMenuSceneName() const { return _menuSceneName; }

  void Init(const ModeSettings& settings);
  bool HasPicture() const { return _skeleton->HasSkeleton(); }
  Task<> PlayActionAnimationAsync();
  void PlayIdleAnimation();
  Task<> PlayChooseAnimationAsync(CancellationToken token);
  void ShowNewContentNotification();
  void SetInteractable(bool isOn) { _button->isInteractable = isOn; }

  void OnCreated() override;
  void OnDestroyed() override { _actionSE.Stop(); }

 private:
  void Select() { OnModeSelect(*this); }
  void FillRect();
  void ShowPicture();
  void SetActionVolume(float volume);
  void OnPopupActivated() { SetActionVolume(0.2f); }
  void OnPopupClosed() { SetActionVolume(1); }

  SoundEvent _actionSE;
  std::string _menuSceneName;
  bool _isPlaying = false;
};

// A template for each mode: "ModeCard_" and the rest of its character's name.
void DefineModeCards();
// Reads its skeleton off the main thread: those of all cards together would hold up a frame.
Task<> PreloadModeCard(const ModeSettings& mode);

}  // namespace App::ModeMenu
