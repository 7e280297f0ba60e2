#include "Toolkit/Screen/DimensionsChangeChecker.h"

#include "Core/Log.h"
#include "Core/Time.h"
#include "Graphics/Screen.h"
#include "UI/RectTransform.h"

namespace Toolkit {

using namespace Engine;

void DimensionsChangeChecker::OnCreated() {
  lastCalculation_ = Time::Now();
  UI::RectOf(Object()).Resized.Add(*this, &DimensionsChangeChecker::CheckTime);
}

void DimensionsChangeChecker::CheckTime() {
  constexpr double LeastPause = 0.5;
  if (Time::Now() - lastCalculation_ < LeastPause) return;
  lastCalculation_ = Time::Now();
  const Screen& screen = Screen::Current();
  Log::Info("Window dimensions changed to " + std::to_string(screen.Width()) + "x" +
            std::to_string(screen.Height()));
  _onDimensionsChange();
}

}  // namespace Toolkit
