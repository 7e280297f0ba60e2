#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/ContentDelivery/WorldDataService.h"
#include "App/Game/GameStateService.h"
#include "App/Menus/DrawnImagesService.h"
#include "App/Modes/PageDrawing/Content/CharacterCardData.h"
#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::PageDrawing {

// Prepares a character for the game "DoodleSheets". Whoever opens one runs it behind the loading screen:
//   games.SetCurrentGameplayID("DoodleSheets");
//   scenes.LoadScene("Game", nullptr, [=] { return loader.Load(card, world, level, token); });
//
// What both ways to a character share: it is handed over, and its stages are chained.
class DrawingSceneLoader : public Tracked {
 public:
  using DownloadedWorld = std::shared_ptr<ContentDelivery::DownloadedWorld>;
  using DownloadedLevel = std::shared_ptr<ContentDelivery::DownloadedLevel>;

  DrawingSceneLoader(ContentDelivery::ContentDeliveryService& delivery,
                     ContentDelivery::WorldDataService& worlds, DrawingContentService& content,
                     DrawingProgressService& progress, Menus::DrawnImagesService& drawnImages,
                     Game::GameStateService& states)
      : _delivery(delivery),
        _worlds(worlds),
        _content(content),
        _progress(progress),
        _drawnImages(drawnImages),
        _states(states) {}

 protected:
  Task<> WaitForDownloads(CancellationToken token);
  void SetCurrentPainting(const CharacterCardData& levelData, DownloadedWorld world, DownloadedLevel level);
  Task<> UnpackCharacter(DownloadedLevel level, std::string url, CancellationToken token);
  // Sets where to go on, once the character is unpacked. Whether all of it is traced.
  bool TakeUpSavedWork();
  void InitializeGameStates(bool isTraced, bool skipColoring);

  ContentDelivery::ContentDeliveryService& _delivery;
  ContentDelivery::WorldDataService& _worlds;
  DrawingContentService& _content;

 private:
  DrawingProgressService& _progress;
  Menus::DrawnImagesService& _drawnImages;
  Game::GameStateService& _states;
};

// From a world's gallery, which has set PreviousScene and both bundles' addresses and has unpacked the world.
class DrawingSceneLoaderFromMenu : public DrawingSceneLoader {
 public:
  DrawingSceneLoaderFromMenu(ContentDelivery::ContentDeliveryService& delivery,
                             ContentDelivery::WorldDataService& worlds, DrawingContentService& content,
                             DrawingProgressService& progress, Menus::DrawnImagesService& drawnImages,
                             Game::GameStateService& states, Tools::ShineToolDataProvider& shines)
      : DrawingSceneLoader(delivery, worlds, content, progress, drawnImages, states), _shines(shines) {}

  Task<> Load(CharacterCardData levelData, DownloadedWorld downloadedWorld, DownloadedLevel downloadedLevel,
              CancellationToken token);

 private:
  Tools::ShineToolDataProvider& _shines;
};

// From a character to the next one. Leaving still leads to where the first one was opened.
class DrawingSceneLoaderFromRecommendations : public DrawingSceneLoader {
 public:
  DrawingSceneLoaderFromRecommendations(ContentDelivery::ContentDeliveryService& delivery,
                                        ContentDelivery::WorldDataService& worlds,
                                        DrawingContentService& content, DrawingProgressService& progress,
                                        Menus::DrawnImagesService& drawnImages,
                                        Game::GameStateService& states, Tools::ToolDataHolder& tools)
      : DrawingSceneLoader(delivery, worlds, content, progress, drawnImages, states), _tools(tools) {}

  void SetSameWorld(bool sameWorld) { _sameWorld = sameWorld; }  // its bundle is unpacked already

  Task<> Load(CharacterCardData levelData, DownloadedWorld downloadedWorld, DownloadedLevel downloadedLevel,
              CancellationToken token);

 private:
  Tools::ToolDataHolder& _tools;
  bool _sameWorld = false;
};

}  // namespace App::PageDrawing
