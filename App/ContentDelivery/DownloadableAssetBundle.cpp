#include "App/ContentDelivery/DownloadableAssetBundle.h"

namespace App::ContentDelivery {

using namespace Engine;

void DownloadableAssetBundle::CheckBundle() const {
  if (!assetBundle) throw Failure("Asset is null");
  Bounds::Check(assetBundle->Pixels(), MostPixels(), "pixels in " + assetBundle->Name());
}

Task<> DownloadableAssetBundle::DisposeAsync() {
  const CompletionSource<> end;
  disposeCompletionSource = end;
  if (assetBundle) assetBundle->UnloadAll();
  assetBundle = nullptr;
  onDispose.Raise();
  end.TrySetResult();
  co_return;
}

}  // namespace App::ContentDelivery
