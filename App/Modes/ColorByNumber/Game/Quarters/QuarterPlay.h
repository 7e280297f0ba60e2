#pragma once
#include "App/Game/Effects/CorrectSetParticlesEffect.h"
#include "App/Modes/ColorByNumber/Game/NumbersProgressService.h"
#include "App/Modes/ColorByNumber/Game/Palette/ColorByNumberPalettePresenter.h"
#include "App/Modes/ColorByNumber/Game/Quarters/QuarterCamera.h"
#include "App/Modes/ColorByNumber/Game/Quarters/SpriteHighlightController.h"
#include "App/Modes/ColorByNumber/Game/Touch/ColorByNumberTouchInputController.h"
#include "App/Modes/ColorByNumber/Game/Touch/FingerStrokes.h"

namespace App::ColorByNumber {

// A quarter while it is played:
//
// 1. The window zooms to it; its numbers and the palette appear.
// 2. The finger claims fields of the chosen number. Each time it is lifted, the child's progress is saved,
//    and the number leaves the palette if all its fields are claimed.
// 3. With the last field claimed, the colours run to their end and stars fly.
class QuarterPlay : public Component {
 public:
  Required<Game::CorrectSetParticlesEffect> particles{*this, "particles"};

  bool CanPaint() const { return _canPaint; }

  // Ends when the quarter is done.
  Task<> PlayAsync(const Quarter& quarter, bool zoomFromFullView, CancellationToken token);
  void FastExit();

  void OnCreated() override;

 private:
  void Start(const Quarter& quarter);
  Task<> ShowNumbers(CancellationToken token);
  Task<> ExitAsync(CancellationToken token);

  void ChangeNumber();
  void CountClaimed(int colorId);
  void HandleTap();
  void HandleRelease();
  void HandleWrongClick();

  Needs<ColorByNumberGameplayAnimationConfig> _config{*this};
  Needs<NumbersSounds> _sounds{*this};
  Needs<QuarterCamera> _quarterCamera{*this};
  Needs<ColorByNumberGameState> _gameState{*this};
  Needs<ColorByNumberPalettePresenter> _palettePresenter{*this};
  Needs<SpriteHighlightController> _highlightController{*this};
  Needs<ColorByNumberTouchInputController> _input{*this};
  Needs<FieldJudge> _fieldJudge{*this};
  Needs<AutomaticColoringController> _coloring{*this};
  Needs<FingerStrokes> _strokes{*this};
  Needs<NumbersProgressService> _progress{*this};
  Needs<OpenNumbersPicture> _picture{*this};

  std::vector<NumberedField*> _numberedFields;
  int _numberUnpaintedImages = 0;
  bool _canPaint = false;
};

}  // namespace App::ColorByNumber
