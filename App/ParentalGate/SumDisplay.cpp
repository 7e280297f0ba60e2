#include "App/ParentalGate/SumDisplay.h"

#include "Async/Waits.h"

namespace App::ParentalGate {
namespace {

constexpr int FirstTyped = 4, SecondTyped = 5;
constexpr float Blink = 0.2f, Appearance = 0.2f;

}  // namespace

void SumDisplay::GenerateMathTask(Completed onMathCompleted, bool isDifficult) {
  _onMathCompleted = std::move(onMathCompleted);
  _question = Sum::Make(_random, isDifficult);
  const std::array digits{_question.left / 10, _question.left % 10, _question.right / 10,
                          _question.right % 10};
  for (std::size_t i = 0; i < digits.size(); ++i) numbersText[i]->Say(std::to_string(digits[i]));
  numbersText[2]->Object().SetActive(digits[2] != 0);
  ClearAnswer();
}

void SumDisplay::Input(int userInput) {
  const bool isFirst = _input <= 0;
  _hasOneDigit = isFirst;
  _input = isFirst ? userInput : _input * 10 + userInput;
  numbersText[isFirst ? FirstTyped : SecondTyped]->Say(std::to_string(userInput));
  isFirst ? MoveCursorTo(1) : StopCursors();
  const AnswerCheck check = CheckAnswer(_input);
  if (check != AnswerCheck::None && _onMathCompleted) _onMathCompleted(check == AnswerCheck::Correct);
}

SumDisplay::AnswerCheck SumDisplay::CheckAnswer(int userAnswer) const {
  if (userAnswer == _question.Answer()) return AnswerCheck::Correct;
  return userAnswer >= 10 ? AnswerCheck::Wrong : AnswerCheck::None;
}

void SumDisplay::ClearAnswer() {
  _input = Nothing;
  _hasOneDigit = false;
  for (const int slot : {FirstTyped, SecondTyped}) numbersText[std::size_t(slot)]->Say("");
  MoveCursorTo(0);
}

void SumDisplay::MoveCursorTo(int slot) {
  StopCursors();
  UI::Image& cursor = *cursors[std::size_t(slot)];
  Sequence(cursor)
      .Append(UI::FadeTo(cursor, 1, Blink).Ease(Ease::InOutSine))
      .Interval(Blink)
      .Append(UI::FadeTo(cursor, 0, Blink).Ease(Ease::InOutSine))
      .Interval(Blink)
      .Loops(-1);
}

void SumDisplay::StopCursors() {
  for (const auto& cursor : cursors) {
    KillTweens(*cursor);
    cursor->Alpha(0);
  }
}

Task<> SumDisplay::Celebrate() {
  constexpr float Half = 0.25f;
  for (const auto& part : mathProblemText)
    Sequence(*part)
        .Append(ScaleTo(part->Object(), 1.1f, Half).Ease(Ease::InBack))
        .Append(ScaleTo(part->Object(), 1, Half).Ease(Ease::OutBack));
  co_await Delay(2 * Half, Lifetime());
}

void SumDisplay::ClearTask() {
  _onMathCompleted = nullptr;
  for (const auto& part : mathProblemText) {
    UI::FadeTo(*part, 0, Appearance);
    ScaleTo(part->Object(), 0, Appearance).Ease(Ease::InBack);
  }
  StopCursors();
}

Task<> SumDisplay::ShowTaskAgain(CancellationToken token) {
  co_await Delay(0.3, token);
  const std::size_t question = mathProblemText.size() - 2;
  for (std::size_t i = 0; i < mathProblemText.size(); ++i) {
    UI::CanvasGroup& part = *mathProblemText[i];
    UI::FadeTo(part, 1, Appearance);
    if (i >= question) {
      part.Scale(1);
    } else if (part.Object().IsActive()) {
      ScaleTo(part.Object(), 1, Appearance);
      co_await Delay(0.1, token);
    }
  }
  co_await Delay(0.1, token);
}

void SumDisplay::ShowTaskAtOnce() {
  for (const auto& part : mathProblemText) {
    KillTweens(*part);
    KillTweens(part->Object());
    part->Alpha(1).Scale(1);
  }
}

}  // namespace App::ParentalGate
