#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/Game/Touch/DrawingStateProvider.h"
#include "App/Modes/Characters/Game/AnimationStage.h"
#include "App/Modes/Characters/Game/CharacterProgress.h"
#include "App/Modes/Characters/Game/DrawingEvents.h"
#include "App/Modes/Characters/Screen/BackgroundView.h"
#include "App/Modes/Characters/Screen/ChooseDrawingSavePopup.h"
#include "App/PaintingScreen/GameController.h"
#include "App/Tools/Brushes/ToolsSwitcher.h"
#include "App/Tools/Trail/DrawingTrailEffect.h"
#include "App/Tools/Trail/TrailEffectsProvider.h"

namespace App::Characters {

// A character, from its first line to the stage:
//
// 1. Behind the loading screen the tools are prepared and the character is put on its page, with what the
//    child has drawn of it before.
// 2. The child traces it (TracingStage). One that was finished before stands there at once.
// 3. The child colours it, unless it is a letter or a digit.
// 4. It comes alive (AnimationStage). From there the child gets back to colouring.
//
// Leaving saves it, from whatever stage, and gives back its content.
class CharacterGameController : public PaintingScreen::GameController,
                                public Game::IDrawingStateProvider,
                                public Tools::IParticleProvider,
                                public ITickable {
 public:
  Event<> onRepaint;  // the child goes back to colouring, or begins the picture anew

  Required<CharacterPage> page{*this, "page"};
  Required<TracingStage> tracing{*this, "tracing"};
  Required<AnimationStage> animation{*this, "animation"};
  Required<CharacterGameView> view{*this, "view"};
  Required<ChooseDrawingSavePopup> savePopup{*this, "savePopup"};
  Required<Tools::TrailEffectsProvider> trails{*this, "trails"};
  Required<ParticleSystem> releaseParticles{*this, "releaseParticles"};

  bool WithLogicalConclusion() const override { return true; }
  Task<> InitializeAsync(CancellationToken token) override;
  Task<> AppearAsync(CancellationToken token) override;
  Task<> HandleGameLoopAsync(CancellationToken token) override;
  std::string SceneBefore() const override { return _chosen->previousScene; }
  void Dispose() override;
  // Saves and releases this character, before the next one takes its place.
  Task<> DisposeAsync(bool sameWorld);

  bool IsUserDrawing() const override;
  ParticleSystem* TryGetParticle() override;

  void Tick() override;
  void OnFixedStep() override;

 protected:
  bool AsksBeforeLeaving() const override { return _isNeedExitPopupShow; }
  Task<> SaveOnLeaving() override;
  void SendStop() override { _events->Left(tracing->CurrentStep(), page->StepCount()); }

 private:
  void Subscribe();
  void BeginWithoutSavedWork();
  void StartGame();
  void HandleTraced();
  void PutTogether();
  void CelebrateTracing();
  void LeaveTracing();
  void BeginColoring();
  void ApplyPainting();
  void BeginAnimation();
  void Repaint();
  void AskToBeginAnew();
  void BeginAnew();
  void ResetCharacter();
  void CountForRating();
  Task<> UnloadAsync();
  void UndoStep();
  void ShowPaintHintAfter(float seconds, float blinkTime);
  void ShowPaintHint(float time);
  void StopPaintHint();
  void PlayParticles(Vec2 position);
  void HandleCharacterTapped(Vec2 position);
  void HandleAnimationComplete() { _isNeedExitPopupShow = false; }
  void HandleAnimationClicked() { _events->TappedCharacter(); }

  Needs<ChosenCharacter> _chosen{*this};
  Needs<BackgroundProvider> _background{*this};
  Needs<CharacterProgress> _progress{*this};
  Needs<Game::GameStateService> _states{*this};
  Needs<Tools::ToolSize> _toolSize{*this};
  Needs<Tools::ToolDataHolder> _tools{*this};
  Needs<Tools::ToolsSwitcher> _brushes{*this};
  Needs<PaintingScreen::UndoButtonService> _undoButton{*this};
  Needs<ContentDelivery::ContentDeliveryService> _delivery{*this};
  Needs<DrawingEvents> _events{*this};
  Needs<PaintingScreen::MascotVisitController> _mascot{*this};

  Game::DrawingSingleTouchInputController _input;
  std::unique_ptr<Tools::DrawingTrailEffect> _drawingTrail;
  std::shared_ptr<TouchedPartSelector> _targets;
  CancellationSource _gameplayCts;
  Tracked _hintDelay;
  bool _isNeedExitPopupShow = true;
  bool _isDisposed = false;
};

}  // namespace App::Characters
