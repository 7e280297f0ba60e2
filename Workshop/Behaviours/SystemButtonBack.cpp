#include "Workshop/Behaviours/SystemButtonBack.h"

#include "Core/Time.h"
#include "Input/Input.h"
#include "Scene/SceneObject.h"

namespace Workshop {

using namespace Engine;

void SystemButtonBack::OnUpdate() {
  _secondsSinceLast += Time::Delta();
  if (!Input::Current().WasPressed(Key::Back) || _secondsSinceLast <= LeastPause) return;
  _secondsSinceLast = 0;
  if (disableObj) Object().SetActive(false);
  onBack();
}

}  // namespace Workshop
