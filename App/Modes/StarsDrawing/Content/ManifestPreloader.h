#pragma once
#include "App/ContentDelivery/Manifests/ContentManager.h"
#include "App/Modes/StarsDrawing/Content/StarsManifest.h"

namespace App::StarsDrawing {

// Asks for the list of characters when the app starts: the menu has it at once then.
class ManifestPreloader : public Engine::IStartable, public Engine::IDisposable {
 public:
  explicit ManifestPreloader(ContentDelivery::ContentManager& contentManager)
      : _contentManager(contentManager) {}

  void Start() override {
    _contentManager.GetManifestAsync<StarsDrawingData>(ManifestKey, _source.Token()).Forget();
  }
  void Dispose() override { _source.Cancel(); }

 private:
  ContentDelivery::ContentManager& _contentManager;
  Engine::CancellationSource _source;
};

}  // namespace App::StarsDrawing
