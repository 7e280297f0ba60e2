#pragma once
#include "App/Modes/ColorByNumber/Game/ColorByNumberGameState.h"
#include "App/Modes/ColorByNumber/Game/Picture/NumberedField.h"

namespace App::ColorByNumber {

// Shows where to colour: checks lie on the chosen number's fields, and when the child doesn't go on by itself
// they glow in their colour.
class SpriteHighlightController : public Tracked {
 public:
  SpriteHighlightController(const ColorByNumberGameState& gameState,
                            const ColorByNumberGameplayAnimationConfig& config)
      : _gameState(gameState), _config(config) {}

  void Open(const std::vector<NumberedField*>& images);
  void ShowNumber();  // the one that is chosen now

  void StartHints() { HintAgainAndAgain(_hints.Restart()).Forget(); }
  void StopHints() { _hints.Cancel(); }
  void ShowHint();

 private:
  void PaintOver(int number, bool withChecks);
  Task<> HintAgainAndAgain(CancellationToken token);

  const ColorByNumberGameState& _gameState;
  const ColorByNumberGameplayAnimationConfig& _config;
  std::vector<NumberedField*> _images;
  int _shownNumber = -1;
  CancellationSource _hints;
};

}  // namespace App::ColorByNumber
