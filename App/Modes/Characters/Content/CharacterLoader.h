#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/ContentDelivery/WorldDataService.h"
#include "App/Game/GameStateService.h"
#include "App/Menus/DrawnPictures.h"
#include "App/Modes/Characters/Content/CharacterCardData.h"
#include "App/Modes/Characters/Content/ChosenCharacter.h"
#include "App/Modes/Characters/Content/TracingProgress.h"

namespace App::Characters {

// Prepares a character for the game "DoodleSheets". Whoever opens one runs it behind the loading screen:
//   games.Choose("DoodleSheets");
//   scenes.LoadScene("Game", nullptr, [=] { return loader.Load(card, world, character, token); });
//
// The classes below do it for a card in a gallery and for one among the recommendations.
class CharacterLoader : public Tracked {
 public:
  using DownloadedWorld = std::shared_ptr<ContentDelivery::DownloadedWorld>;
  using DownloadedCharacter = std::shared_ptr<ContentDelivery::DownloadedCharacter>;

  CharacterLoader(ContentDelivery::ContentDeliveryService& delivery,
                  ContentDelivery::WorldDataService& worlds, ChosenCharacter& chosen,
                  TracingProgress& progress, Menus::DrawnPictures& drawnPictures,
                  Game::GameStateService& states)
      : _delivery(delivery),
        _worlds(worlds),
        _chosen(chosen),
        _progress(progress),
        _drawnPictures(drawnPictures),
        _states(states) {}

 protected:
  void SetCurrentCharacter(const CharacterCardData& card, DownloadedWorld world,
                           DownloadedCharacter character);
  Task<> UnpackCharacter(DownloadedCharacter character, CancellationToken token);
  // Sets the step to go on with; the character must be unpacked. Returns whether all of it is traced.
  bool TakeUpSavedWork();
  void InitializeGameStates(bool isTraced, bool skipColoring);

  ContentDelivery::ContentDeliveryService& _delivery;
  ContentDelivery::WorldDataService& _worlds;
  ChosenCharacter& _chosen;

 private:
  TracingProgress& _progress;
  Menus::DrawnPictures& _drawnPictures;
  Game::GameStateService& _states;
};

// For a card in a world's gallery. The gallery has already set previousScene and both bundles' addresses, and
// has unpacked the world.
class CharacterLoaderFromMenu : public CharacterLoader {
 public:
  using CharacterLoader::CharacterLoader;

  Task<> Load(CharacterCardData card, DownloadedWorld downloadedWorld,
              DownloadedCharacter downloadedCharacter, CancellationToken token);
};

// For a recommended character, which takes the place of the one that was played. From there the way back
// leads to the gallery of its own world.
class CharacterLoaderFromRecommendations : public CharacterLoader {
 public:
  using CharacterLoader::CharacterLoader;

  void SetSameWorld(bool sameWorld) { _sameWorld = sameWorld; }  // its world is unpacked already

  Task<> Load(CharacterCardData card, DownloadedWorld downloadedWorld,
              DownloadedCharacter downloadedCharacter, CancellationToken token);

 private:
  bool _sameWorld = false;
};

}  // namespace App::Characters
