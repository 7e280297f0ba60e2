#include "Support/CharacterTestScene.h"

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

constexpr int Columns = 12;
constexpr float Distance = 118, Size = 104;

class CharacterOpener : public Component {
 public:
  World world;
  Level level;

  void Open() { OpenAsync().Forget(); }

 private:
  Task<> OpenAsync() {
    const CharacterCardData card{{LevelPathProvider(world, level), level.version},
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

  Needs<ContentDeliveryService> delivery_{*this};
  Needs<DrawingContentService> content_{*this};
  Needs<Game::GameplaySequenceData> games_{*this};
  Needs<SceneTransition::SceneTransitionService> scenes_{*this};
  Needs<DrawingSceneLoaderFromMenu> loader_{*this};
};

std::vector<World> LastCachedWorlds() {
  return Scenes::Current().AppScope()->Resolve<WorldDataService>().LastCachedWorldData.Value().worlds;
}

void AddCharacter(UI::Canvas& canvas, int place, const World& world, const Level& level) {
  const Vec2 cell{float(place % Columns) - Columns / 2.0f + 0.5f, 3.5f - float(place / Columns)};
  UI::Button& button =
      UI::AddButton(canvas, level.name, "UI/ButtonPlay").At(cell * Distance).Size(Size, Size);
  auto& opener = button.Object().AddComponent<CharacterOpener>();
  opener.world = world;
  opener.level = level;
  button.OnClick(opener, &CharacterOpener::Open);
}

void BuildCharacterTest(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>().clearColor = Color::Hex(0x9CD9F9);
  UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
  int place = 0;
  for (const World& world : LastCachedWorlds())
    for (const Level& level : world.levels) AddCharacter(canvas, place++, world, level);
  scene.AddScope([](Scope::Builder& services) { services.Register<DrawingSceneLoaderFromMenu>(); });
}

}  // namespace

void DefineCharacterTest() { Scenes::Current().Define("CharacterTest", BuildCharacterTest); }

}  // namespace Play
