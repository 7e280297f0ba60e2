#pragma once
#include "App/ContentDelivery/Manifests/ContentManager.h"
#include "App/Modes/StarsDrawing/Menu/StarsCharactersSorter.h"

namespace App::StarsDrawing {

// Tells which characters there are. A slow server isn't waited for: then it is those of the last time.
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
