#include "App/Modes/PageDrawing/Content/DrawingSceneLoader.h"

#include "Async/Waits.h"

namespace App::PageDrawing {

Task<> DrawingSceneLoader::WaitForDownloads(CancellationToken token) {
  return WaitUntil([this] { return !_delivery.LoadingInProgress(); }, std::move(token));
}

void DrawingSceneLoader::SetCurrentPainting(const CharacterCardData& levelData, DownloadedWorld world,
                                            DownloadedLevel level) {
  _content.SetDrawingContentData(std::move(level), std::move(world));
  _content.SetLastLevelParams(levelData.World, levelData.Level.name);
}

// A character whose drawing was changed begins anew. The picture of the old one stays on its card until the
// new one is traced to the end, so a picture alone doesn't tell that there is nothing left to trace.
bool DrawingSceneLoader::TakeUpSavedWork() {
  const std::string &pack = _content.CurrentPack, &name = _content.CurrentLevel;
  const bool fits = _progress.IsOfDrawing(_content.Drawing(), pack, name);
  _content.SavedStep = fits ? _progress.LoadStepToGoOn(pack, name) : -1;
  return fits && _content.SavedStep < 0 && _drawnImages.HasDrawnImage(pack, name);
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

void DrawingSceneLoader::InitializeGameStates(bool isTraced, bool skipColoring) {
  _states.Initialize(Game::StateNodeData::Get(isTraced, skipColoring));
}

Task<> DrawingSceneLoaderFromMenu::Load(CharacterCardData levelData, DownloadedWorld downloadedWorld,
                                        DownloadedLevel downloadedLevel, CancellationToken token) {
  co_await WaitForDownloads(token);
  SetCurrentPainting(levelData, downloadedWorld, downloadedLevel);
  co_await UnpackCharacter(downloadedLevel, levelData.DownloadableLevelData.Url, token);
  const bool isTraced = TakeUpSavedWork();
  _worlds.SelectTargetLevel(levelData.Level);
  co_await _delivery.UnloadBundleFromMemoryByType<ContentDelivery::DownloadedLevelIcon>();
  co_await _shines.PrepareShinesAsync();
  InitializeGameStates(isTraced, levelData.World.DrawingStateOnly);
}

Task<> DrawingSceneLoaderFromRecommendations::Load(CharacterCardData levelData,
                                                   DownloadedWorld downloadedWorld,
                                                   DownloadedLevel downloadedLevel, CancellationToken token) {
  co_await WaitForDownloads(token);
  _worlds.SelectTargetLevel(levelData.Level);
  _content.LevelBundleUrl = levelData.DownloadableLevelData.Url;
  SetCurrentPainting(levelData, downloadedWorld, downloadedLevel);
  if (!_sameWorld) co_await downloadedWorld->UnpackData(token);
  co_await UnpackCharacter(downloadedLevel, levelData.DownloadableLevelData.Url, token);
  const bool isTraced = TakeUpSavedWork();
  _tools.PrepareShinesAsync().Forget();
  InitializeGameStates(isTraced, levelData.World.DrawingStateOnly);
}

}  // namespace App::PageDrawing
