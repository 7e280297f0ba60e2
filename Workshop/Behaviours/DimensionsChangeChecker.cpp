#include "Workshop/Behaviours/DimensionsChangeChecker.h"

#include "Core/Log.h"
#include "Core/Time.h"
#include "Graphics/Screen.h"
#include "UI/RectTransform.h"

namespace Workshop {

using namespace Engine;

void DimensionsChangeChecker::OnCreated() {
  _lastCalculation = Time::Now();
  UI::RectOf(Object()).resized.Add(*this, &DimensionsChangeChecker::CheckTime);
}

void DimensionsChangeChecker::CheckTime() {
  constexpr double LeastPause = 0.5;
  if (Time::Now() - _lastCalculation < LeastPause) return;
  _lastCalculation = Time::Now();
  const Screen& screen = Screen::Current();
  Log::Info("Window dimensions changed to " + std::to_string(screen.Width()) + "x" +
            std::to_string(screen.Height()));
  onDimensionsChange();
}

}  // namespace Workshop
