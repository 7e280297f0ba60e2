#include "Support/PlayCharacter.h"

#include <cstdio>

#include "App/ContentDelivery/WorldDataService.h"
#include "App/Game/GameStateService.h"
#include "Core/Failure.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Support/Player.h"
#include "Support/TraceCharacter.h"
#include "Support/VisibleObjects.h"

namespace Play {
namespace {

using namespace Engine;
using App::Game::State;

template <class Service>
Service& ServiceOfApp() {
  return Scenes::Current().AppScope()->Resolve<Service>();
}

bool IsIn(State state) { return ServiceOfApp<App::Game::GameStateService>().CurrentState() == state; }

Vec2 Place(float x, float y) { return Vec2{x, y} * Screen::Current().Size(); }

void Colour(Player& player) {
  player.WaitForObject("Next", 10);
  player.Wait(1);
  player.Drag(Place(0.4f, 0.6f), Place(0.55f, 0.65f), 0.2);
  player.Drag(Place(0.45f, 0.3f), Place(0.55f, 0.4f), 0.2);
  player.Tap("Next");
}

void Dance(Player& player, const std::string& name, const std::filesystem::path& album) {
  constexpr int Photographs = 4;
  player.Tap(Place(0.4f, 0.5f));
  for (int i = 1; i <= Photographs; ++i) {
    player.Wait(2.0 / Photographs);
    if (!album.empty()) player.Shot(album / (name + "-" + std::to_string(i) + ".png"));
  }
}

void Leave(Player& player) {
  player.WaitForObject("Back", 10);
  player.Wait(1);
  player.Tap("Back");
  player.Wait(1);
  if (FindVisible("Accept")) player.Tap("Accept");
  player.WaitForScene("CharacterTest", 20);
  player.Wait(1);
}

}  // namespace

void PlayCharacter(Player& player, const std::string& name, const std::filesystem::path& album) {
  player.Tap(name);
  player.WaitForScene("Game", 20);
  player.Wait(2.5);
  TraceCharacter(player);
  player.Wait(3);
  if (IsIn(State::Coloring)) Colour(player);
  player.WaitForObject("Animate Buttons/Character", 10);
  if (!IsIn(State::Animation)) throw Failure(name + " doesn't come alive");
  player.Wait(2);
  Dance(player, name, album);
  Leave(player);
}

void PlayCharacters(Player& player, const std::string& worldName, const std::filesystem::path& album) {
  const auto& worlds =
      ServiceOfApp<App::ContentDelivery::WorldDataService>().lastCachedWorldData.Value().worlds;
  for (const auto& world : std::vector(worlds)) {
    if (!worldName.empty() && world.name != worldName) continue;
    for (const auto& character : world.characters) {
      std::printf("%s %s\n", world.name.c_str(), character.name.c_str());
      std::fflush(stdout);
      PlayCharacter(player, character.name, album);
    }
  }
}

}  // namespace Play
