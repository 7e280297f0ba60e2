#include "App/Modes/ColorByNumber/Game/Touch/ClickHandler.h"

namespace App::ColorByNumber {

void ClickHandler::HandlePointerEnter(ImageClicker& image) {
  const bool isFirst = std::exchange(_isFirst, false), isWanted = IsWanted(image);
  _isInputCorrect = image.ColorId == _gameState.selectedNumber && !image.IsPainted();
  if (isWanted) return Claim(image);
  if (isFirst) AnswerWrongClick(image);
}

void ClickHandler::Claim(ImageClicker& image) {
  image.SetIsFinish();
  _coloring.HandleImageClick(image);
  OnClaimed();
}

void ClickHandler::AnswerWrongClick(ImageClicker& image) {
  _sounds.WrongBounce.Play();
  image.CreateWaveTween();
  OnWrongClick();
}

void ClickHandler::InputReleased() {
  _isFirst = true;
  _isInputCorrect = false;
  _coloring.CompleteCurrentSession();
}

}  // namespace App::ColorByNumber
