#include "Workshop/OlderDownloads/OlderDownloadsBench.h"

#include "App/ContentDelivery/ContentDeliveryConfiguration.h"
#include "Assets/SettingsAssets.h"
#include "Scene/Scenes.h"
#include "Workshop/OlderDownloads/AssetBundleManager.h"
#include "Workshop/OlderDownloads/BundlesController.h"
#include "Workshop/OlderDownloads/CustomIntroScene.h"
#include "Workshop/OlderDownloads/MenuItemController.h"

namespace Workshop {
namespace {

constexpr const char* Downloaded = "Downloaded";

class BundlesOfTheServer : public Component {
 public:
  void OnCreated() override {
    const std::string& server = _content->remoteUrlWithoutPostfix;
    AssetBundleManager::BaseUrl() = server.empty() ? "" : server + "/older/";
    SettingsAssets::Get<BundlesController>("BundlesController").productName = "product";
  }

 private:
  Needs<App::ContentDelivery::ContentDeliveryConfiguration> _content{*this};
};

void BuildBar(SceneObject& bar) {
  UI::AddImage(bar, "Track").Color(Ink).Round(20).At(0, -110).Size(500, 40).Untouchable();
  UI::AddImage(bar, "progress", "UI/White")
      .Color(Color::Hex(0xFFC83D))
      .At(0, -110)
      .Size(470, 20)
      .Fill(0)
      .Untouchable();
}

void AddMenuItem(UI::Canvas& canvas) {
  UI::Button& button = AddTextButton(canvas, "MenuItem", "An item that brings its scene").At(0, 200);
  auto& item = button.Object().AddComponent<MenuItemController>();
  item.nameOfDownloadingScene = Downloaded;
  item.progressBarTemplate = BuildBar;
  button.OnClick(item, &MenuItemController::DownloadContent);
}

template <class Intro>
Intro& AddIntro(SceneObject& scene) {
  auto& intro = scene.AddChild("Intro").AddComponent<Intro>();
  intro.skeletonAsset = "Intro/Intro";
  intro.sceneToLoad = Downloaded;
  intro.multitouchInitialState = true;
  intro.registerForNotificationsOnStart = false;
  return intro;
}

void BuildCustomIntro(SceneObject& scene, UI::Canvas& canvas) {
  auto& intro = AddIntro<CustomIntroScene>(scene);
  intro.canvasGo = UI::AddGroup(canvas, "Bar").Dock(UI::Bottom).At(0, 120).Object();
  intro.progressBarTemplate = BuildBar;
}

void BuildDownloaded(SceneObject&, UI::Canvas& canvas) {
  for (float y = 80; const std::string name : {"downloaded", "product"}) {
    const char* state = AssetBundleManager::IsBundleDownloaded(name) ? " is on the device" : " isn't here";
    UI::AddText(canvas, name, name + ".bundle" + state).At(0, y).Size(1100, 80).FitFont(48).Color(Ink);
    y -= 120;
  }
}

}  // namespace

void BuildOlderDownloads(SceneObject& scene, UI::Canvas& canvas) {
  scene.AddComponent<BundlesOfTheServer>();
  scene.AddComponent<AssetBundleManager>();
  AddMenuItem(canvas);
  AddWayTo(canvas, "CustomIntro", "An intro that brings all").At(0, -30);
  AddWayTo(canvas, "PlainIntro", "An intro that only plays").At(0, -190);
  AddServerNote(canvas);
}

void DefineOlderIntros() {
  Bench{"PlainIntro", "", [](SceneObject& scene, UI::Canvas&) { AddIntro<PlainIntro>(scene); }, true}
      .Define();
  Bench{"CustomIntro", "", BuildCustomIntro, true}.Define();
  Bench{Downloaded, "The scene that was asked for", BuildDownloaded}.Define();
}

}  // namespace Workshop
