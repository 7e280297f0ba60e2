#pragma once
#include "App/Game/Effects/CorrectSetParticlesEffect.h"
#include "App/Modes/ColorByNumber/Game/CBNProgressService.h"
#include "App/Modes/ColorByNumber/Game/Palette/ColorByNumberPalettePresenter.h"
#include "App/Modes/ColorByNumber/Game/Quarters/SpriteHighlightController.h"
#include "App/Modes/ColorByNumber/Game/Quarters/TestCalculator.h"
#include "App/Modes/ColorByNumber/Game/Touch/ColorByNumberTouchInputController.h"
#include "App/Modes/ColorByNumber/Game/Touch/TestBrush.h"

namespace App::ColorByNumber {

// A quarter while it is played:
//
// 1. The window zooms to it; its numbers and the palette appear.
// 2. The finger claims fields of the chosen number. Each time it is lifted, the child's progress is saved,
//    and a number without fields leaves the palette.
// 3. With the last field claimed, the colours run to their end and stars fly.
class State : public Component {
 public:
  Required<Game::CorrectSetParticlesEffect> particles{*this, "particles"};

  bool IsCanPainting() const { return _isCanPainting; }

  // Ends when the quarter is done.
  Task<> PlayAsync(const StateImagesData& quarter, bool zoomFromFullView, CancellationToken token);
  void FastExit();

  void OnCreated() override;

 private:
  void Start(const StateImagesData& quarter);
  Task<> ShowNumbers(CancellationToken token);
  Task<> ExitAsync(CancellationToken token);

  void ChangeNumber();
  void TryFinished(int colorId);
  void HandleTap();
  void HandleRelease();
  void HandleWrongClick();

  Needs<ColorByNumberGamemeplayAnimationConfig> _config{*this};
  Needs<CBNAudioConfiguration> _audioConfiguration{*this};
  Needs<TestCalculator> _testCalculator{*this};
  Needs<ColorByNumberGameState> _gameState{*this};
  Needs<ColorByNumberPalettePresenter> _palettePresenter{*this};
  Needs<SpriteHighlightController> _highlightController{*this};
  Needs<ColorByNumberTouchInputController> _input{*this};
  Needs<ClickHandler> _clickHandler{*this};
  Needs<AutomaticColoringController> _coloring{*this};
  Needs<TestBrush> _brush{*this};
  Needs<CBNProgressService> _progress{*this};
  Needs<ColoringObjectGenerator> _picture{*this};

  std::vector<ImageClicker*> _imageClickers;
  int _numberUnpaintedImages = 0;
  bool _isCanPainting = false;
};

}  // namespace App::ColorByNumber
