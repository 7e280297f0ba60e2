#include "Support/CharacterTestScene.h"

#include <algorithm>

#include "App/Game/GameplayProvider.h"
#include "App/Modes/PageDrawing/Content/DrawingSceneLoader.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace Play {
namespace {

using namespace Engine;
using namespace App;
using namespace App::PageDrawing;
using namespace App::ContentDelivery;

constexpr std::array Characters{"Animals/Cat", "Letters/A", "Numbers/1"};

class CharacterOpener : public Component {
 public:
  std::string name;  // of its world and its own

  void Open() { OpenAsync().Forget(); }

 private:
  Task<> OpenAsync() {
    const auto slash = name.find('/');
    const Data catalogue = worlds_->LastCachedWorldData.Value();
    const World world = *std::ranges::find(catalogue.worlds, name.substr(0, slash), &World::name);
    const Level level = *std::ranges::find(world.levels, name.substr(slash + 1), &Level::name);
    const SecondMenuLevelData card{{LevelPathProvider(world, level), level.version},
                                   {WorldPathProvider(world), world.version},
                                   world,
                                   level};
    const auto downloadedWorld =
        co_await delivery_->DownloadAsync<DownloadedWorld>(card.DownloadableWorldData, {});
    const auto downloadedLevel =
        co_await delivery_->DownloadAsync<DownloadedLevel>(card.DownloadableLevelData, {});
    co_await downloadedWorld->UnpackData({});
    content_->PreviousScene = "CharacterTest";
    games_->SetCurrentGameplayID("DoodleSheets");
    co_await scenes_->LoadScene("Game", nullptr, [=, loader = &*loader_] {
      return loader->Load(card, downloadedWorld, downloadedLevel, {});
    });
  }

  Needs<WorldDataService> worlds_{*this};
  Needs<ContentDeliveryService> delivery_{*this};
  Needs<DrawingContentService> content_{*this};
  Needs<Game::IGameplayProvider> games_{*this};
  Needs<SceneTransition::SceneTransitionService> scenes_{*this};
  Needs<IDrawingSceneLoader> loader_{*this};
};

void BuildCharacterTest(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>().clearColor = Color::Hex(0x9CD9F9);
  UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
  float x = -300;
  for (const std::string name : Characters) {
    UI::Button& button = UI::AddButton(canvas, name.substr(name.find('/') + 1), "UI/ButtonPlay").At(x, 0);
    auto& opener = button.Object().AddComponent<CharacterOpener>();
    opener.name = name;
    button.OnClick(opener, &CharacterOpener::Open);
    x += 300;
  }
  scene.AddScope([](Scope::Builder& services) {
    services.Register<DrawingSceneLoaderFromMenu>().As<IDrawingSceneLoader>();
  });
}

}  // namespace

void DefineCharacterTest() { Scenes::Current().Define("CharacterTest", BuildCharacterTest); }

}  // namespace Play
