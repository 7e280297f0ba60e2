#pragma once
#include <array>
#include <functional>

#include "App/ParentalGate/Sum.h"
#include "UI/UI.h"

namespace App::ParentalGate {

using namespace Engine;

// Shows the sum and the two digits that are typed; a mark blinks where the next one goes.
class SumDisplay : public Component {
 public:
  enum class AnswerCheck { Correct, Wrong, None };
  using Completed = std::function<void(bool isCorrect)>;

  std::vector<Ref<UI::CanvasGroup>> mathProblemText;  // all its parts in order, the typed digits last
  std::array<Ref<UI::Label>, 6> numbersText;          // tens and ones of both numbers, then the typed ones
  std::array<Ref<UI::Image>, 2> cursors;              // of the typed digits

  void GenerateMathTask(Completed onMathCompleted, bool isDifficult);
  // A 0 in front gives way to the next digit.
  void Input(int userInput);
  void ClearAnswer();
  bool HasOneDigit() const { return _hasOneDigit; }  // whether one digit is typed and the other isn't
  const Sum& Question() const { return _question; }

  Task<> Celebrate();
  // No answer counts any more; the question shrinks away.
  void ClearTask();
  // Brings the parts of the question back one after the other.
  Task<> ShowTaskAgain(CancellationToken token);
  void ShowTaskAtOnce();

 private:
  AnswerCheck CheckAnswer(int userAnswer) const;
  void MoveCursorTo(int slot);
  void StopCursors();

  static constexpr int Nothing = -1;
  int _input = Nothing;
  bool _hasOneDigit = false;
  Sum _question;
  Completed _onMathCompleted;
  Random _random = OfRun<Random>().Another();
};

}  // namespace App::ParentalGate
