#include "App/Analytics/Experiments/ABTestResultPoster.h"

#include "App/Analytics/StatServer/PostJson.h"
#include "Core/Log.h"
#include "Storage/Json.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Analytics {
namespace {

using namespace Engine;

bool IsTaken(const std::string& reply) try {
  const JsonValue json = JsonValue::Parse(reply);
  const JsonValue* error = json.Find("error");
  const JsonValue* code = error ? error->Find("code") : nullptr;
  return code && *code == JsonValue(JsonValue::Data(std::int64_t(0)));
} catch (const Failure&) {
  return false;
}

}  // namespace

void ABTestResultPoster::PostABTestSuccess(Toolkit::AppStorageKey storageKey) {
  const ABTestStatus status = StoredStatus();
  const bool isOpen =
      status == ABTestStatus::Launched || status == ABTestStatus::SuccessFail || _configuration.debugOptions;
  if (!isOpen || _configuration.successUrl.empty() || !_configuration.HasTestOnThisPlatform()) return;
  const std::string experiment = ExperimentToReport(storageKey);
  if (!experiment.empty()) Post(experiment).Forget();
}

std::string ABTestResultPoster::ExperimentToReport(Toolkit::AppStorageKey storageKey) const {
  if (const auto& debug = _configuration.debugOptions)
    return ToJson(ExperimentData{debug->experimentKey, debug->variantKey, {}});
  const std::string stored = Toolkit::AppSavedPrefs::GetString(Toolkit::AppSection::ABTest, storageKey, "");
  return stored.empty() ? "" : ToJson(FromJson<ExperimentData>(stored));
}

Task<> ABTestResultPoster::Post(std::string experiment) {
  const WebResponse response = co_await PostJson(_configuration.successUrl, experiment);
  if (response && !IsTaken(response.Text())) co_return;
  Log::Info(response ? "ABTestResultPoster Response: SUCCESS" : "ABTestResultPoster OnFail");
  StoreStatus(response ? ABTestStatus::Success : ABTestStatus::SuccessFail);
}

}  // namespace App::Analytics
