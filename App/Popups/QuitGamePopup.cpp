#include "App/Popups/QuitGamePopup.h"

#include "App/Popups/QuestionLooks.h"
#include "Async/Waits.h"
#include "Device/Device.h"

namespace App::Popups {
namespace {

constexpr int AboveTheScreen = 100;

Task<> QuitAsync() {
  co_await Delay(0.1);
  Device::Current().MoveToBack();
}

void BuildQuitGamePopup(SceneObject& popup) {
  QuestionWindow& question = BuildMascotQuestion(popup, "quit-title");
  question.awayY = -2000;
  question.hearsKeyOnItsWay = false;
  question.closing.Add(question, [](Answer answer) {
    if (answer == Answer::Yes) QuitAsync().Forget();
  });
}

}  // namespace

QuestionWindow& AddQuitGamePopup(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "QuitCanvas", AboveTheScreen);
  return canvas.Object().AddChild("QuitGamePopup", BuildQuitGamePopup).Get<QuestionWindow>();
}

}  // namespace App::Popups
