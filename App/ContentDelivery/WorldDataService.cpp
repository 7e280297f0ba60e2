#include "App/ContentDelivery/WorldDataService.h"

#include <algorithm>

#include "Assets/Resources.h"
#include "Async/Waits.h"
#include "Storage/Preferences.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

constexpr const char* SavedData = "saved_data";
constexpr const char* BuiltInData = "worlds";

// A server under repair answers in JSON, too.
bool IsCatalogue(const Data& data) {
  return std::ranges::any_of(data.worlds, [](const World& world) { return !world.levels.empty(); });
}

std::optional<Data> ReadSaved() {
  const std::string text = Preferences::Current().GetString(SavedData);
  if (text.empty()) return std::nullopt;
  try {
    Data data = Checked(FromJson<Data>(text));
    if (IsCatalogue(data)) return data;
  } catch (const Failure& failure) {
    Log::Warning(std::string("The saved catalogue can't be read: ") + failure.what());
  }
  return std::nullopt;
}

Data ReadBuiltIn() {
  const auto text = Resources::Load<std::string>(BuiltInData);
  return text ? Checked(FromJson<Data>(*text)) : Data();
}

}  // namespace

void WorldDataService::Initialize() {
  const auto saved = ReadSaved();
  LastCachedWorldData.SetValue(saved ? *saved : ReadBuiltIn());
}

Task<Data> WorldDataService::GetWorldsDataAsync(CancellationToken token, Progress progress) {
  if (!co_await FetchAsync(token, progress)) {
    OnWorldDataInited.Raise(LastCachedWorldData.Value());
    co_await At(Phase::EndOfFrame, token);
  }
  co_return LastCachedWorldData.Value();
}

Task<bool> WorldDataService::FetchAsync(CancellationToken token, Progress progress) {
  if (!co_await _checker.CheckConnectionAsync(token)) co_return false;
  auto data = co_await _loader.GetFileAsync<Data>(CatalogueFile, token, progress);
  if (!data) co_return false;
  data = Checked(std::move(*data));
  if (!IsCatalogue(*data)) co_return false;
  Preferences::Current().SetString(SavedData, ToJson(*data));
  LastCachedWorldData.SetValue(std::move(*data));
  co_return true;
}

}  // namespace App::ContentDelivery
