#include "App/ContentDelivery/WorldDataService.h"

#include "Async/Waits.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

const DocumentPlace SavedData = PreferenceKey{"saved_data"};
constexpr const char* BuiltInData = "worlds";

}  // namespace

void WorldDataService::Initialize() {
  LastCachedWorldData.SetValue(
      FetchedDocument<WorldsData>::KeptOrPacked(SavedData, BuiltInData).value_or(WorldsData()));
}

Task<WorldsData> WorldDataService::GetWorldsDataAsync(CancellationToken token, Progress progress) {
  if (const auto fetched =
          co_await _loader.GetFileAsync<WorldsData>(CatalogueFile, SavedData, token, progress)) {
    LastCachedWorldData.SetValue(*fetched);
  } else {
    OnWorldDataInitialized.Raise(LastCachedWorldData.Value());
    co_await At(Phase::EndOfFrame, token);
  }
  co_return LastCachedWorldData.Value();
}

}  // namespace App::ContentDelivery
