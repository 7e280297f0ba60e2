#include "App/Modes/Characters/Content/CharacterLoader.h"

namespace App::Characters {

void CharacterLoader::SetCurrentCharacter(const CharacterCardData& card, DownloadedWorld world,
                                          DownloadedCharacter character) {
  _chosen.SetBundles(std::move(character), std::move(world));
  _chosen.Choose(card.world, card.character.name);
}

// A character whose drawing was changed begins anew. The picture of the old one stays on its card until the
// new one is traced to the end, so a picture alone doesn't tell that there is nothing left to trace.
bool CharacterLoader::TakeUpSavedWork() {
  const std::string &world = _chosen.worldName, &name = _chosen.name;
  const bool fits = _progress.IsOfDrawing(_chosen.Drawing(), world, name);
  _chosen.savedStep = fits ? _progress.LoadStepToGoOn(world, name) : -1;
  return fits && _chosen.savedStep < 0 && _drawnPictures.Has(world, name);
}

// A damaged character fails here, before the scene changes.
Task<> CharacterLoader::UnpackCharacter(DownloadedCharacter character, CancellationToken token) {
  co_await _delivery.UnpackAsync(character, token);
  _chosen.PrepareSkeletons();
}

void CharacterLoader::InitializeGameStates(bool isTraced, bool skipColoring) {
  _states.Initialize(Game::StagesOfCharacter(isTraced, skipColoring));
}

Task<> CharacterLoaderFromMenu::Load(CharacterCardData card, DownloadedWorld downloadedWorld,
                                     DownloadedCharacter downloadedCharacter, CancellationToken token) {
  SetCurrentCharacter(card, downloadedWorld, downloadedCharacter);
  co_await UnpackCharacter(downloadedCharacter, token);
  const bool isTraced = TakeUpSavedWork();
  _worlds.SelectTargetCharacter(card.character);
  co_await _delivery.UnloadBundleFromMemoryByType<ContentDelivery::DownloadedCharacterIcon>();
  InitializeGameStates(isTraced, card.world.drawingStateOnly);
}

Task<> CharacterLoaderFromRecommendations::Load(CharacterCardData card, DownloadedWorld downloadedWorld,
                                                DownloadedCharacter downloadedCharacter,
                                                CancellationToken token) {
  _worlds.SelectTargetCharacter(card.character);
  _chosen.bundleUrl = card.downloadableCharacterData.url;
  SetCurrentCharacter(card, downloadedWorld, downloadedCharacter);
  if (!_sameWorld) co_await _delivery.UnpackAsync(downloadedWorld, token);
  co_await UnpackCharacter(downloadedCharacter, token);
  const bool isTraced = TakeUpSavedWork();
  InitializeGameStates(isTraced, card.world.drawingStateOnly);
}

}  // namespace App::Characters
