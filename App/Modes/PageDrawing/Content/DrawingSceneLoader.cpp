#include "App/Modes/PageDrawing/Content/DrawingSceneLoader.h"

#include "Async/Waits.h"

namespace App::PageDrawing {

Task<> DrawingSceneLoader::WaitForDownloads(CancellationToken token) {
  return WaitUntil([this] { return !_delivery.LoadingInProgress(); }, std::move(token));
}

void DrawingSceneLoader::SetCurrentPainting(const CharacterCardData& levelData, DownloadedWorld world,
                                            DownloadedLevel level) {
  const std::string &pack = levelData.World.name, &name = levelData.Level.name;
  _content.SetDrawingContentData(std::move(level), std::move(world));
  _content.SetLastLevelParams(levelData.World, name);
  _content.SavedStep = _progress.LoadStepToGoOn(pack, name);
}

// Whether or not its card can be shown: a character that opens as never drawn is saved over.
bool DrawingSceneLoader::HasDrawnImage(const CharacterCardData& levelData) const {
  return _drawnImages.HasDrawnImage(levelData.World.name, levelData.Level.name);
}

// A broken one fails here, while the child is still where it chose it, and is fetched anew the next time.
Task<> DrawingSceneLoader::UnpackCharacter(DownloadedLevel level, std::string url, CancellationToken token) {
  std::exception_ptr failure;
  try {
    co_await level->UnpackData(token);
    _content.PrepareFigure();
  } catch (const Failure&) {
    failure = std::current_exception();
  }
  if (!failure) co_return;
  co_await _delivery.DropAsync(url);
  std::rethrow_exception(failure);
}

void DrawingSceneLoader::InitializeGameStates(bool hasDrawnImage, bool skipColoring) {
  _states.Initialize(Game::StateNodeData::Get(hasDrawnImage, skipColoring));
}

Task<> DrawingSceneLoaderFromMenu::Load(CharacterCardData levelData, DownloadedWorld downloadedWorld,
                                        DownloadedLevel downloadedLevel, CancellationToken token) {
  co_await WaitForDownloads(token);
  SetCurrentPainting(levelData, downloadedWorld, downloadedLevel);
  const bool hasDrawnImage = HasDrawnImage(levelData);
  co_await UnpackCharacter(downloadedLevel, levelData.DownloadableLevelData.Url, token);
  _worlds.SelectTargetLevel(levelData.Level);
  co_await _delivery.UnloadBundleFromMemoryByType<ContentDelivery::DownloadedLevelIcon>();
  co_await _shines.PrepareShinesAsync();
  InitializeGameStates(hasDrawnImage, levelData.World.DrawingStateOnly);
}

Task<> DrawingSceneLoaderFromRecommendations::Load(CharacterCardData levelData,
                                                   DownloadedWorld downloadedWorld,
                                                   DownloadedLevel downloadedLevel, CancellationToken token) {
  co_await WaitForDownloads(token);
  _worlds.SelectTargetLevel(levelData.Level);
  const bool hasDrawnImage = HasDrawnImage(levelData);
  _content.LevelBundleUrl = levelData.DownloadableLevelData.Url;
  SetCurrentPainting(levelData, downloadedWorld, downloadedLevel);
  if (!_sameWorld) co_await downloadedWorld->UnpackData(token);
  co_await UnpackCharacter(downloadedLevel, levelData.DownloadableLevelData.Url, token);
  _tools.PrepareShinesAsync().Forget();
  InitializeGameStates(hasDrawnImage, levelData.World.DrawingStateOnly);
}

}  // namespace App::PageDrawing
