#include "App/ContentDelivery/DownloadableAssetBundle.h"

namespace App::ContentDelivery {

using namespace Engine;

void DownloadableAssetBundle::CanUnpack() const {
  if (!AssetBundle) throw Failure("Asset is null");
  Bounds::Check(AssetBundle->Pixels(), MostPixels(), "pixels in " + AssetBundle->Name());
}

Task<> DownloadableAssetBundle::DisposeAsync() {
  const CompletionSource<> end;
  DisposeCompletionSource = end;
  if (AssetBundle) AssetBundle->UnloadAll();
  AssetBundle = nullptr;
  OnDispose.Raise();
  end.TrySetResult();
  co_return;
}

}  // namespace App::ContentDelivery
