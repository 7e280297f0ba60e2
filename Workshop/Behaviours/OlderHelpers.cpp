#include "Workshop/Behaviours/OlderHelpers.h"

#include "Scene/Scenes.h"

namespace Workshop {

void LinkOpenerOld::OnPointerClick(PointerEvent& event) {
  if (const TextLink* link = Object().Get<UI::Label>().LinkAtScreen(event.position))
    OnLinkPressed(std::string(link->id));
}

void LinkOpenerOld::OnLinkPressed(const std::string& urlID) {
  click.Play();
  OpenUrl(urlID);
}

std::string LinkOpenerOld::FirstLetterToUpper(std::string str) {
  if (!str.empty()) str.front() = char(std::toupper(static_cast<unsigned char>(str.front())));
  return str;
}

void FpsStats::OnStart() {
  Time::Current().targetFrameRate = 60;
  Object().SetName("FPSCanvasDD");
  Scenes::Current().KeepAcrossScenes(Object());
}

std::string& SceneInformation::CrossSceneInformation() {
  struct Holder {
    std::string text;
  };
  return OfRun<Holder>().text;
}

}  // namespace Workshop
