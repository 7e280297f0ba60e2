#include "App/Modes/DotToDot/Game/Touch/DotToDotHighlighterProvider.h"

#include "Core/Time.h"

namespace App::DotToDot {

void DotToDotHighlighterProvider::SetDots(DotPoint& start, DotPoint& end) {
  StopHighlight();
  _start = start;
  _end = end;
}

void DotToDotHighlighterProvider::StartHighlight() {
  _timer = 0;
  for (const Ref<DotPoint>& dot : {_start, _end})
    if (dot) dot->ShowHint();
}

void DotToDotHighlighterProvider::StopHighlight() {
  for (const Ref<DotPoint>& dot : {_start, _end})
    if (dot) dot->HideHint();
}

void DotToDotHighlighterProvider::Tick() {
  if (!_isWork) return;
  _timer += Time::Delta();
  if (_timer >= _config.hintIdleDelay) StartHighlight();
}

}  // namespace App::DotToDot
