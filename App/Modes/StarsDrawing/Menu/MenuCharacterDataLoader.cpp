#include "App/Modes/StarsDrawing/Menu/MenuCharacterDataLoader.h"

#include "Core/Log.h"

namespace App::StarsDrawing {

Task<Shared<Sprite>> MenuCharacterDataLoader::LoadFromBundle(StarsDrawingMenuCardViewData card,
                                                             CancellationToken token) {
  const ContentDelivery::DownloadableData data(CharacterIconPathProvider(card.CategoryName, card.Character),
                                               card.Character.version);
  try {
    const auto bundle = co_await _contentDeliveryService.DownloadAsync<DownloadedMenuCharacter>(data, token);
    if (bundle) co_await bundle->UnpackData(token);
    if (bundle) co_return bundle->Icon;
  } catch (const Failure& failure) {
    Log::Warning("The card of " + card.FileName() + " has no picture: " + failure.what());
  }
  co_return nullptr;
}

}  // namespace App::StarsDrawing
