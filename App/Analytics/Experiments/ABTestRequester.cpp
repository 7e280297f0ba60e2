#include "App/Analytics/Experiments/ABTestRequester.h"

#include "App/Analytics/OutsideUser.h"
#include "App/Analytics/StatServer/DeviceInfoProvider.h"
#include "App/Analytics/StatServer/PostJson.h"
#include "App/Shell/Context.h"
#include "Core/Log.h"
#include "Device/Device.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Analytics {
namespace {

using namespace Engine;

constexpr std::size_t LongestPropertyName = 24;

struct ABTestRequest {
  std::string bundle_id, platform;
  std::vector<std::string> experiment_key;
  std::string environment = "production";
  void Describe(auto& member) {
    member("bundle_id", bundle_id), member("platform", platform);
    member("experiment_key", experiment_key), member("environment", environment);
  }
};

void SetUserProperty(const ExperimentData& experiment) {
  const std::string name = "ab_" + experiment.experiment_key;
  if (name.size() > LongestPropertyName)
    Log::Error("[ABTestRequester] Property " + name + " is longer than 24 characters.");
  OutsideUser::SetUserProperty(name, experiment.variant_key).Forget();
}

}  // namespace

void ABTestRequester::Start() {
  const bool hasTests = !_configuration.ActiveTests.empty() || _configuration.DebugOptions;
  if (!hasTests || !_configuration.HasTestOnThisPlatform()) return;
  const bool ranBefore = !StatServer::DeviceInfoProvider::IsFirstInstall();
  if (_configuration.DebugOptions) Preferences::Current().DeleteAll();
  const ABTestStatus status = StoredStatus();
  if (status == ABTestStatus::SuccessFail) _poster.PostABTestSuccess(_configuration.CurrentABTestType);
  if (status != ABTestStatus::NotRequested) return;
  if (_configuration.TestOnlyNewInstalls && ranBefore) return StoreStatus(ABTestStatus::Fail);
  RequestABTest().Forget();
}

std::string ABTestRequester::Request() const {
  if (const auto& debug = _configuration.DebugOptions)
    return ToJson(ABTestRequest{debug->BundleId, debug->Platform, {debug->ExperimentKey}});
  return ToJson(ABTestRequest{Device::Current().facts.appIdentifier, Shell::Context::PlatformString,
                              _configuration.GetExperimentKeys()});
}

Task<> ABTestRequester::RequestABTest() {
  if (_configuration.RequestUrl.empty()) co_return;
  const WebResponse response = co_await PostJson(_configuration.RequestUrl, Request());
  if (response) co_return OnSuccess(response.Text());
  Log::Info("ABTestRequester OnFail");
  StoreStatus(ABTestStatus::Fail);
}

void ABTestRequester::OnSuccess(const std::string& reply) try {
  const auto experiments = FromJson<std::vector<ExperimentResponseData>>(reply);
  StoreStatus(experiments.empty() ? ABTestStatus::Fail : ABTestStatus::Launched);
  if (experiments.empty()) Log::Info("ABTestRequester Response: FAIL Empty Array");
  for (const ExperimentResponseData& experiment : experiments) {
    Store(experiment);
    SetUserProperty(experiment);
  }
} catch (const Failure& failure) {
  Log::Warning(std::string("no answer about experiments: ") + failure.what());
  StoreStatus(ABTestStatus::Fail);
}

void ABTestRequester::Store(ExperimentResponseData experiment) const {
  const Toolkit::AppStorageKey key = _configuration.GetStorageKey(experiment.experiment_key);
  if (key == Toolkit::AppStorageKey::UnknownExperiment)
    return Log::Info("ABTestRequester Response: FAIL UnknownExperiment");
  experiment.environment = "production";
  Toolkit::AppSavedPrefs::SetString(Toolkit::AppSection::ABTest, key, ToJson(experiment));
  Log::Info(std::string("ABTestRequester Response: TEST FOR [") + Toolkit::NameOf(key) +
            "] IS REQUESTED SUCCESSFULLY");
}

}  // namespace App::Analytics
