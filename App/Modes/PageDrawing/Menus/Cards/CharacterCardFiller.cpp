/*
 * Fills a card in two steps: first the colours, badges and loading state, then the picture, which
 * may have to be downloaded. So the card already shows its state while FillAsync() still waits for
 * PictureOf().
 */
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardFiller.h"

#include "Core/ColorText.h"

namespace App::PageDrawing {

using namespace ContentDelivery;

Task<> CharacterCardFiller::FillAsync(Ref<CharacterCardView> card, World world, Level level,
                                      CancellationToken token) {
  card->Frame->SetColors(ReadColor(world.shadowColor), ReadColor(world.frameColor));
  CharacterCardData character = Describe(world, level);
  character.IsCached =
      co_await _contentDeliveryService.DataCachedAsync(character.DownloadableLevelData, token);
  // The card may be gone after the wait, so the token is checked before the card is touched again.
  token.ThrowIfCancelled();
  card->Object().SetName(level.name);
  // Init() comes before ShowState(), which reads the data it stores.
  card->Init(character, token);
  card->ShowState();
  const Shared<Sprite> picture = co_await PictureOf(character, token);
  token.ThrowIfCancelled();
  co_await card->Content->SetIconImageAsync(picture, token);
}

CharacterCardData CharacterCardFiller::Describe(const World& world, const Level& level) const {
  return {.DownloadableLevelData = {LevelPathProvider(world, level), level.version},
          .DownloadableWorldData = {WorldPathProvider(world), world.version},
          .World = world,
          .Level = level,
          .HasNewContent = _newContent.HasNewContent(level),
          .HasPaintingProgress = _drawingProgressService.LoadDrawingProgressStep(world.name, level.name) > 0};
}

Task<Shared<Sprite>> CharacterCardFiller::PictureOf(CharacterCardData character, CancellationToken token) {
  const World& world = character.World;
  const Level& level = character.Level;
  // With a drawing on hand the icon isn't downloaded at all.
  if (const auto drawing = co_await _drawnImagesService.TryGetDrawnImageAsync(world.name, level.name, token))
    co_return drawing;
  const DownloadableData data(LevelIconPathProvider(world, level), level.version);
  const auto icon = co_await _contentDeliveryService.DownloadAsync<DownloadedLevelIcon>(data, {});
  if (icon) co_await icon->UnpackData(token);
  // Either nothing came down or the package held no icon; a card without a picture ends here.
  if (!icon || !icon->LevelIcon) throw ContentMissing("Couldn't download level icon");
  co_return icon->LevelIcon;
}

}  // namespace App::PageDrawing
