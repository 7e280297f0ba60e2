#pragma once
#include "App/Game/GameStateService.h"
#include "App/Modes/Characters/Game/AnimateButtonsView.h"
#include "App/Modes/Characters/Game/AnimationSoundManager.h"
#include "App/Modes/Characters/Game/CharacterPage.h"
#include "App/Modes/Characters/Screen/CharacterGameView.h"

namespace App::Characters {

// The character that the child painted comes alive.
//
// 1. The backdrop comes down. Meanwhile the living character gets the child's colours, part by part.
// 2. The character on the page gets the place that it has on the stage. The living one stands in its place
//    and acts. The mascot comes by; then there is a way back.
// 3. It acts at every tap, with its friend if it has one.
class AnimationStage : public Component {
 public:
  Event<> onDanceComplete, onCharacterClicked;
  Event<> mascotGone;  // after an action; from then on there is room for what comes next

  Required<CharacterPage> page{*this, "page"};
  Required<AnimateButtonsView> buttons{*this, "buttons"};
  Required<CharacterGameView> view{*this, "view"};

  Task<> ShowAnimationAsync(CancellationToken token);
  // For what covers the right side of the screen, in units of the interface.
  void MakeRoom(float covered);
  void End();  // the character is on its page again

  void OnCreated() override;
  void OnDisabled() override { StopAll(); }

 private:
  static constexpr float AnimationTransitionTime = 0.8f, TakePlaceTime = 0.7f;
  static constexpr float CharacterActionDuration = 1, DelayAfterVoiceOver = 0.3f;
  static constexpr float DelayBeforeOptionalAction = 0.22f, PumpScale = 1.1f, PumpDuration = 1;

  void TakeSounds();
  Task<> ColourTheLiving(CancellationToken token);
  Task<> IntroduceAlone(CancellationToken token);
  Task<> TakePlaceOnStage(SceneObject& character, CancellationToken token);
  Task<> GreetFriend(CancellationToken token);
  float PumpBoth();  // returns how long it is spoken
  Task<> PumpWithDelayAsync(std::shared_ptr<LivingCharacter> character, float delay, CancellationToken token);
  Task<> PlayAction(const char* key, float delay, CancellationToken token);
  Task<> ShowNextButton(CancellationToken token);
  void HandleStandardAnimationClick();
  void HandleOptionalAnimationClick();
  void KeepRoom();  // also on a screen of another shape
  void MoveStage(Vec2 place, float scale);
  void PlaceButtons(Vec2 place, float scale);  // for where the stage goes
  void StopAll();
  void PlayIdleSound() { _sounds.PlayIdleSound(); }

  Needs<Game::GameStateService> _states{*this};
  Needs<Game::CharacterAnimator> _players{*this};
  Needs<ChosenCharacter> _chosen{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<PaintingScreen::MascotVisitController> _mascot{*this};
  AnimationSoundManager _sounds;
  CancellationSource _danceCts, _whileShown;
  float _covered = 0;  // of the screen's right side, as MakeRoom was told
};

}  // namespace App::Characters
