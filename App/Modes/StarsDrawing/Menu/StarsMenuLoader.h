#pragma once
#include "App/ContentDelivery/Manifests/ContentManager.h"
#include "App/Modes/StarsDrawing/Menu/StarsCharactersSorter.h"

namespace App::StarsDrawing {

// Tells which characters there are. If the server is slow, the list that the device has already is used.
class StarsMenuLoader : public Tracked {
 public:
  static constexpr float LongestWait = 3;

  StarsMenuLoader(ContentDelivery::ContentManager& contentManager,
                  const ContentDelivery::ContentManifestService& manifestService,
                  const StarsCharactersSorter& charactersSorter)
      : _contentManager(contentManager),
        _manifestService(manifestService),
        _charactersSorter(charactersSorter) {}

  Task<std::vector<StarsDrawingMenuCardViewData>> GetCharactersAsync(CancellationToken token);

 private:
  Task<std::shared_ptr<StarsDrawingData>> GetManifestAsync(CancellationToken token);

  ContentDelivery::ContentManager& _contentManager;
  const ContentDelivery::ContentManifestService& _manifestService;
  const StarsCharactersSorter& _charactersSorter;
};

}  // namespace App::StarsDrawing
