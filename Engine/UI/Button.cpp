#include "UI/Button.h"

namespace Engine::UI {

void Button::Click() {
  if (IsActive() && IsInteractable()) Clicked();
}

}  // namespace Engine::UI
