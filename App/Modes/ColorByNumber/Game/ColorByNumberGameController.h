#pragma once
#include "App/Game/Touch/DrawingStateProvider.h"
#include "App/Modes/ColorByNumber/Game/ColorByNumberGameView.h"
#include "App/Modes/ColorByNumber/Game/Effects/RippleEffect.h"
#include "App/Modes/ColorByNumber/Game/Quarters/QuarterSequence.h"
#include "App/PaintingScreen/GameController.h"
#include "App/PaintingScreen/MascotVisit/MascotVisitController.h"
#include "App/PaintingScreen/PageFlip/PageFlipAnimator.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::ColorByNumber {

// One visit to a picture:
//
// 1. Behind the loading screen the picture gets the colours that it has so far.
// 2. If there are any, the child is asked whether to begin anew. Then the quarters are played.
// 3. The finished picture ripples like water, and the mascot comes by. It can be begun anew.
class ColorByNumberGameController : public PaintingScreen::GameController,
                                    public Game::IDrawingStateProvider {
 public:
  Required<SceneObject> pictureParent{*this, "pictureParent"};

  bool WithLogicalConclusion() const override { return true; }
  void Initialize() override;
  Task<> InitializeAsync(CancellationToken token) override;
  Task<> AppearAsync(CancellationToken token) override;
  Task<> HandleGameLoopAsync(CancellationToken token) override;
  void CompleteGame() override;

  bool IsUserDrawing() const override;

 protected:
  bool AsksAtBackKey() const override { return !_gameState->isGameCompleted; }
  Task<> SaveOnLeaving() override;

 private:
  Task<> StartGameAsync(CancellationToken token);
  void AskToReplay() { AskToReplayAsync(Lifetime()).Forget(); }
  Task<> AskToReplayAsync(CancellationToken token);
  Task<bool> WantsReplayAsync(CancellationToken token);
  void ReplayGame();

  Needs<OpenNumbersPicture> _openNumbersPicture{*this};
  Needs<NumbersProgressService> _progressService{*this};
  Needs<ColorByNumberGameState> _gameState{*this};
  Needs<QuarterSequence> _quarterSequence{*this};
  Needs<QuarterCamera> _quarterCamera{*this};
  Needs<ColorByNumberPalettePresenter> _palettePresenter{*this};
  Needs<ColorByNumberTouchInputController> _input{*this};
  Needs<FieldJudge> _fieldJudge{*this};
  Needs<AutomaticColoringController> _coloring{*this};
  Needs<ColorByNumberGameView> _view{*this};
  Needs<RippleEffect> _rippleEffect{*this};
  Needs<PaintingScreen::MascotVisitController> _mascotVisitController{*this};
  Needs<PaintingScreen::RestartPopupController> _restartPopup{*this};
  Needs<PaintingScreen::IClearProgressAnimator> _clearProgressAnimator{*this};
  Needs<Tools::ToolDataHolder> _toolDataHolder{*this};
};

}  // namespace App::ColorByNumber
