#include "App/Modes/StarsDrawing/Content/CardDataProvider.h"

#include <algorithm>

namespace App::StarsDrawing {
namespace {

template <class T>
const T& Named(const std::string& name, const std::vector<T>& list) {
  const auto found = std::find_if(list.begin(), list.end(), [&](const T& one) { return one.name == name; });
  if (found == list.end()) throw Failure("not in the list of characters: \"" + name + "\"");
  return *found;
}

}  // namespace

Task<int> CardDataProvider::FindVersion(CancellationToken token) {
  const auto manifest = co_await _contentManager.GetManifestAsync<StarsDrawingData>(ManifestKey, token);
  if (!manifest) throw Failure("there is no list of characters");
  const StarsDrawingMenuCardViewData& chosen = _chosen.Data();
  co_return Named(chosen.FileName(), Named(chosen.categoryName, manifest->categories).characters).version;
}

Task<std::shared_ptr<StarsInitData>> CardDataProvider::GetInitDataAsync(CancellationToken token) {
  const int version = co_await FindVersion(token);
  const StarsDrawingMenuCardViewData& chosen = _chosen.Data();
  const ContentDelivery::DownloadableData data(StarsPathProvider(chosen.categoryName, chosen.FileName()),
                                               version);
  _downloadedCharacter =
      co_await _contentDeliveryService.DownloadAndUnpackAsync<DownloadedStars>(data, token);
  if (!_downloadedCharacter) throw Failure("the character can't be had: " + data.url);
  co_return std::make_shared<StarsInitData>(StarsInitData{.skeleton = _downloadedCharacter->skeletonDataAsset,
                                                          .actionClip = _downloadedCharacter->actionClip,
                                                          .idleClip = _downloadedCharacter->idleClip,
                                                          .gameSteps = {}});
}

void CardDataProvider::Dispose() {
  if (_downloadedCharacter) _downloadedCharacter->DisposeAsync().Forget();
}

}  // namespace App::StarsDrawing
