#include "App/SceneTransition/LoadingScreens.h"

#include "Async/Waits.h"
#include "Scene/Templates.h"
#include "UI/UI.h"

namespace App::SceneTransition {
namespace {

constexpr int AboveAllScenes = 9000;

// The app's first pictures come before this one. Until it's there, the screen is white.
Task<> LoadLater(Ref<UI::Image> image, std::string name) {
  co_await Delay(0.5);
  co_await UI::LoadPicture(image, name);
}

UI::Image& AddPicture(SceneObject& screen, const std::string& sprite) {
  UI::Canvas& canvas = UI::AddCanvas(screen, "Canvas", AboveAllScenes);
  UI::Image& image = UI::AddImage(canvas, "Image").Stretch().Alpha(0).Untouchable();
  LoadLater(image, sprite).Forget();
  return image;
}

void BuildFadeLoadingScreen(SceneObject& screen) {
  UI::Image& picture = AddPicture(screen, "Backgrounds/LoadingDefault").Hide();
  screen.AddComponent<FadeLoadingScreen>().Image = picture;
}

void BuildLoadingScreenWithFade(SceneObject& screen) {
  screen.AddComponent<LoadingScreenWithFade>()._image = AddPicture(screen, "Backgrounds/LoadingGallery");
}

}  // namespace

Task<> FadeLoadingScreen::Show() {
  _fade.Kill();
  Image->Object().SetActive(true);
  co_await FadeTo(1);
}

Task<> FadeLoadingScreen::Hide() {
  _fade.Kill();
  if (co_await FadeTo(0)) Image->Object().SetActive(false);
}

Task<bool> FadeLoadingScreen::FadeTo(float alpha) {
  _fade = UI::FadeTo(*Image, alpha, Duration);
  return _fade.End();
}

Task<> LoadingScreenWithFade::Show() { co_await UI::FadeTo(*_image, 1, _duration).End(); }
Task<> LoadingScreenWithFade::Hide() { co_await UI::FadeTo(*_image, 0, _duration).End(); }

void DefineLoadingScreens() {
  Templates& templates = Templates::Current();
  templates.Define("FadeLoadingScreen", BuildFadeLoadingScreen);
  templates.Define("LoadingScreenWithFade", BuildLoadingScreenWithFade);
}

}  // namespace App::SceneTransition
