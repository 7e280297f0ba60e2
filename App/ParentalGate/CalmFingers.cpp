#include "App/ParentalGate/CalmFingers.h"

#include "Core/Time.h"
#include "Input/Input.h"

namespace App::ParentalGate {
namespace {

constexpr double Pause = 1, Rest = 10;  // seconds
constexpr int WrongBeforeRest = 3;
constexpr float RestingAlpha = 0.25f;
constexpr int KeysOfFastTyping = 2;
constexpr double LongestTouch = 10;  // a system may never tell that a finger went

int CountFingers() {
  return int(std::ranges::count_if(Input::Current().Touches(), [](const Touch& touch) {
    return !touch.IsOver() && Time::Now() - touch.restsSince < LongestTouch;
  }));
}

}  // namespace

void CalmFingers::CountAnswer(bool isCorrect) {
  _wrongInARow = isCorrect ? 0 : _wrongInARow + 1;
  if (_wrongInARow >= WrongBeforeRest) _restsUntil = Time::Now() + Rest;
}

bool CalmFingers::IsCalm() const { return Time::Now() >= _calmFrom; }

void CalmFingers::WatchFingers() {
  const int fingers = CountFingers();
  const bool drums = fingers > 1 || Input::Current().CountOfKeysDown() > KeysOfFastTyping;
  if (drums && IsCalm()) drumming();
  if (drums || (fingers == 1 && !IsCalm())) _calmFrom = Time::Now() + Pause;
}

void CalmFingers::OnUpdate() {
  WatchFingers();
  const double left = _restsUntil - Time::Now();
  const bool rests = left > 0;
  keys->isInteractable = IsCalm() && !rests;
  keys->alpha = rests ? RestingAlpha : 1;
  clock->Object().SetActive(rests);
  if (rests) hand->Turn(float(360 * left / Rest));
}

}  // namespace App::ParentalGate
