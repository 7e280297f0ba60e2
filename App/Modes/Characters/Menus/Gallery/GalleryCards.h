#pragma once
#include "App/ContentDelivery/WorldDataService.h"
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Modes/Characters/Menus/Cards/CharacterCardFiller.h"
#include "App/Modes/Characters/Menus/Gallery/WorldGalleryNotificationsSaverService.h"
#include "App/Modes/Characters/Menus/Gallery/WorldGallerySceneData.h"

namespace App::Characters {

// The cards of the chosen worlds' characters, in front of the world's own background.
class GalleryCards : public Tracked, public IDisposable {
 public:
  GalleryCards(WorldGallerySceneData& view, const ContentDelivery::WorldDataService& worldDataService,
               ContentDelivery::ContentDeliveryService& contentDeliveryService, CharacterCardFiller& filler,
               WorldGalleryNotificationsSaverService& notificationsSaver,
               Menus::IScrollPositionSaverService& scrollPositionSaver, Menus::DrawnPictures& drawnPictures)
      : _view(view),
        _worldDataService(worldDataService),
        _contentDeliveryService(contentDeliveryService),
        _filler(filler),
        _notificationsSaver(notificationsSaver),
        _scrollPositionSaver(scrollPositionSaver),
        _drawnPictures(drawnPictures) {}

  const std::vector<Ref<CharacterCardView>>& Spawn();
  void SetInteractable(bool isOn);
  // Fails when no card can be filled.
  Task<> FillAsync(CancellationToken token);
  Task<> ShowBackgroundAsync(CancellationToken token);
  Task<> UnloadIcons();

  void Dispose() override { _drawnPictures.ClearCollection(); }

 private:
  static Task<> FinishAll(std::vector<Task<>> cards);
  using Worlds = std::vector<ContentDelivery::World>;
  const Worlds& TargetWorlds() const { return _worldDataService.targetWorlds.Value(); }

  Ref<WorldGallerySceneData> _view;
  const ContentDelivery::WorldDataService& _worldDataService;
  ContentDelivery::ContentDeliveryService& _contentDeliveryService;
  CharacterCardFiller& _filler;
  WorldGalleryNotificationsSaverService& _notificationsSaver;
  Menus::IScrollPositionSaverService& _scrollPositionSaver;
  Menus::DrawnPictures& _drawnPictures;
  std::vector<Ref<CharacterCardView>> _spawnedCards;
};

}  // namespace App::Characters
