#include "Workshop/Behaviours/SystemButtonBack.h"

#include "Core/Time.h"
#include "Input/Input.h"
#include "Scene/SceneObject.h"

namespace Workshop {

using namespace Engine;

void SystemButtonBack::OnUpdate() {
  _frameCounter += Time::Delta();
  if (!Input::Current().WasPressed(Key::Back) || _frameCounter <= FrameDelta) return;
  _frameCounter = 0;
  if (disableObj) Object().SetActive(false);
  onBack();
}

}  // namespace Workshop
