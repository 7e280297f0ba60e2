#pragma once
#include "App/Modes/ColorByNumber/Game/ColorByNumberGameState.h"
#include "App/Modes/ColorByNumber/Game/Touch/AutomaticColoringController.h"

namespace App::ColorByNumber {

// Right and wrong. A finger claims every field of the chosen number that it meets. Only where it comes down
// can it be wrong: that field hops.
class FieldJudge : public Tracked {
 public:
  Event<> onWrongClick;

  FieldJudge(NumbersSounds& sounds, const ColorByNumberGameState& gameState,
             AutomaticColoringController& coloring)
      : _sounds(sounds), _gameState(gameState), _coloring(coloring) {}

  // Still to be coloured, with the chosen number.
  bool IsWanted(const NumberedField& image) const {
    return image.colorId == _gameState.selectedNumber && !image.IsClaimed();
  }
  bool IsInputCorrect() const { return _isInputCorrect; }

  void HandlePointerEnter(NumberedField& image);
  void InputReleased();

 private:
  void Claim(NumberedField& image);
  void AnswerWrongClick(NumberedField& image);

  NumbersSounds& _sounds;
  const ColorByNumberGameState& _gameState;
  AutomaticColoringController& _coloring;
  bool _isFirst = true;  // field that this finger meets
  bool _isInputCorrect = false;
};

}  // namespace App::ColorByNumber
