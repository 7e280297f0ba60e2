#include "App/ContentDelivery/WorldDataService.h"

#include "Async/Waits.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

const DocumentPlace SavedData = PreferenceKey{"saved_data"};
constexpr const char* BuiltInData = "worlds";

}  // namespace

void WorldDataService::Initialize() {
  lastCachedWorldData.SetValue(
      FetchedDocument<WorldsData>::KeptOrPacked(SavedData, BuiltInData).value_or(WorldsData()));
}

Task<WorldsData> WorldDataService::GetWorldsDataAsync(CancellationToken token, Progress progress) {
  if (const auto fetched =
          co_await _loader.GetFileAsync<WorldsData>(CatalogueFile, SavedData, token, progress)) {
    lastCachedWorldData.SetValue(*fetched);
  } else {
    onOldCatalogueUsed.Raise(lastCachedWorldData.Value());
    co_await At(Phase::EndOfFrame, token);
  }
  co_return lastCachedWorldData.Value();
}

}  // namespace App::ContentDelivery
