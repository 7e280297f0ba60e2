#include "UI/Button.h"

namespace Engine::UI {

void Button::Click() {
  if (IsActive() && IsInteractable()) clicked();
}

}  // namespace Engine::UI
