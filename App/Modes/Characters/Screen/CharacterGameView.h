#pragma once
#include "App/Modes/Characters/Content/ChosenCharacter.h"
#include "App/Modes/Characters/Screen/AnimationBackdrop.h"
#include "App/PaintingScreen/PaintingGame.h"
#include "App/Sounds/MusicService.h"

namespace App::Characters {

// The screen around a character that is drawn. For each stage ShowStage slides in what the child can do and
// slides out the rest; the next ShowStage ends what still moves.
class CharacterGameView : public PaintingScreen::PaintingGameView {
 public:
  static constexpr float AnimationStateMusicVolume = 0.45f;

  Required<Component> animateButtonsView{*this, "animateButtonsView"};  // hears taps on the characters
  Required<PaintingScreen::NextStageButton> nextStageButton{*this, "nextStageButton"};
  Required<PaintingScreen::PreviousStageButton> previousStageButton{*this, "previousStageButton"};
  Required<AnimationBackdrop> animationBg{*this, "animationBg"};
  Required<UI::Image> whiteLayer{*this, "whiteLayer"};  // over the picture, below the buttons

  void ShowStage();
  void ComeOutOfWhite();  // a picture that begins anew
  void ShowBackButton() { backButton->Show(true); }
  void ShowPreviousStageButton() {
    previousStageButton->SetState(_stateProvider->CurrentState());
    previousStageButton->Show(true);
  }
  void ShowClearButton() { _clearProgressService->ShowClearButton(); }
  void ShowAnimBg(bool withAnimation) { animationBg->Show(_chosenCharacter->animationBg, withAnimation); }
  void HideAnimBg(bool withAnimation);

  void OnCreated() override;
  void OnStart() override {}  // the first stage decides what is shown
  void OnUpdate() override;
  void OnDestroyed() override;

 protected:
  void TellBackClick() override {}  // here, the statistics don't count it

 private:
  Task<> ShowDrawingUIAsync(CancellationToken token);
  Task<> ShowColoringUIAsync(CancellationToken token);
  Task<> ShowAnimationUIAsync(CancellationToken token);
  Task<> WaitUnlessIn(Game::State state, CancellationToken token) const;
  void ShowUndoButton(const CancellationToken& token);
  bool IsAfter(std::initializer_list<Game::State> states) const;

  Needs<const Game::IStateProvider> _stateProvider{*this};
  Needs<Tools::ToolSwitchService> _toolSwitcherService{*this};
  Needs<const Characters::ChosenCharacter> _chosenCharacter{*this};
  Needs<Sounds::MusicService> _music{*this};
  CancellationSource _animationSource;
};

}  // namespace App::Characters
