#pragma once
#include "App/SceneTransition/SceneTransitionService.h"
#include "Toolkit/Sound/AudioController.h"

namespace App::ModeMenu {

using namespace Engine;

// Offers the festive skin where nobody has chosen yet. The music steps back meanwhile; once accepted, the
// menu appears anew in its skin.
class ThematicPopupEventsHandler : public Tracked,
                                   public IInitializable,
                                   public IStartable,
                                   public IDisposable {
 public:
  static constexpr float VolumeUnderPopup = 0.25f, VolumeAfterPopup = 0.4f;

  explicit ThematicPopupEventsHandler(SceneTransition::SceneTransitionService& sceneTransitionService)
      : _sceneTransitionService(sceneTransitionService) {}

  void Initialize() override;
  void Start() override;
  void Dispose() override;

 private:
  void OnPopupActivated() { SetMusicVolume(VolumeUnderPopup); }
  void OnPopupClosed() { SetMusicVolume(VolumeAfterPopup); }
  void SetMusicVolume(float volume);
  void ReloadMenu() { _sceneTransitionService.LoadScene("ModeMenu").Forget(); }

  SceneTransition::SceneTransitionService& _sceneTransitionService;
  std::shared_ptr<Toolkit::AudioController> _audioController;
};

}  // namespace App::ModeMenu
