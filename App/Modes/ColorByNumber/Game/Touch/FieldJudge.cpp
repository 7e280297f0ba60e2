#include "App/Modes/ColorByNumber/Game/Touch/FieldJudge.h"

namespace App::ColorByNumber {

void FieldJudge::HandlePointerEnter(NumberedField& image) {
  const bool isFirst = std::exchange(_isFirst, false), isWanted = IsWanted(image);
  _isInputCorrect = image.colorId == _gameState.selectedNumber && !image.IsPainted();
  if (isWanted) return Claim(image);
  if (isFirst) AnswerWrongClick(image);
}

void FieldJudge::Claim(NumberedField& image) {
  image.Claim();
  _coloring.HandleImageClick(image);
}

void FieldJudge::AnswerWrongClick(NumberedField& image) {
  _sounds.wrongBounce.Play();
  image.Hop();
  onWrongClick();
}

void FieldJudge::InputReleased() {
  _isFirst = true;
  _isInputCorrect = false;
  _coloring.CompleteCurrentSession();
}

}  // namespace App::ColorByNumber
