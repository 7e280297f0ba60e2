#include "UI/Toggle.h"

namespace Engine::UI {

void Toggle::Turn() {
  if (IsActive() && IsInteractable()) Set(!isOn_);
}

void Toggle::Set(bool on) {
  if (on == isOn_) return;
  SetSilently(on);
  changed(on);
}

void Toggle::SetSilently(bool on) {
  isOn_ = on;
  if (mark) mark->Object().SetActive(on);
}

}  // namespace Engine::UI
