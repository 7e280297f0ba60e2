#include "App/Startup/IntroBase.h"

#include "App/Menus/RateUs.h"
#include "App/Onboarding/ReminderIntervals.h"
#include "App/OtherApps/ShelfData.h"
#include "App/Startup/ProcessSettings.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"

namespace App::Startup {
namespace {

using namespace Toolkit;

std::string ShortNameOf(const std::string& file) { return file.substr(file.rfind('/') + 1); }

template <class T>
void CreateUnlessThere(const std::string& name) {
  Scenes& scenes = Scenes::Current();
  if (!scenes.Find(name)) scenes.Persistent().AddChild(name).template AddComponent<T>();
}

}  // namespace

void IntroBase::OnStart() {
  EnableMultiTouches(multitouchInitialState);
  SetFPS(60);
  SetAnimation().Forget();
  SetAppOrientation();
  CreateControllers();
  StartGame();
}

void IntroBase::SetAppOrientation() {
  const bool isLandscape = orientation == Orientation::Landscape;
  Screen::Rotations& allowed = Screen::Current().allowedRotations;
  allowed.landscapeLeft = allowed.landscapeRight = isLandscape;
  allowed.portraitUpsideDown = !isLandscape;
}

void IntroBase::CreateControllers() {
  CreateUnlessThere<OtherApps::ShelfData>("[Shelf Data Controller]");
  CreateLocalNotification();
  Scenes::Current().Persistent().AddChild("[Rate Us Controller]").AddComponent<Menus::RateUs>();
}

void IntroBase::CreateLocalNotification() {
  const std::string name = "[Notification Controller]";
  if (Scenes::Current().Find(name)) return;
  Scenes::Current().Persistent().AddChild(name, [this](SceneObject& object) {
    auto& controller = object.AddComponent<NotificationController>();
    controller.registerOnStart = registerForNotificationsOnStart;
    controller.qnAppTitleKey = qnAppTitleKey;
    using Onboarding::ReadInterval;
    ReadInterval(firstNotificationInterval, "firstNotificationInterval", controller.firstNotificationTimer);
    ReadInterval(repeatNotificationInterval, "repeatNotificationInterval",
                 controller.repeatNotificationTimer);
  });
}

Task<Ref<SkeletonAnimation>> IntroBase::CreateAnimation() {
  const auto data = co_await skeletonAsset.Load();
  Lifetime().ThrowIfCancelled();
  if (!data) throw Failure("there is no animation " + skeletonAsset.Name());
  auto& animation = Scenes::Current().Root().AddChild("Intro Animation").AddComponent<SkeletonAnimation>();
  animation.SetAsset(data);
  co_return animation;
}

void IntroBase::OnUserDefinedEvent(TrackEntry&, const AnimationEvent& event) {
  if (event.name == "sound") SoundNamed(event.text.substr(0, event.text.rfind('.'))).Play();
}

SoundEvent IntroBase::SoundNamed(const std::string& shortName) const {
  for (const std::string& file : audioFiles)
    if (ShortNameOf(file) == shortName) return file;
  return {};
}

void IntroBase::PlayAsMusic(SoundEvent sound) {
  sound.group = "Music";
  sound.Play();
}

}  // namespace App::Startup
