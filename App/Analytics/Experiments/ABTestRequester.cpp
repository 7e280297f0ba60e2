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
  std::string bundleId, platform;
  std::vector<std::string> experimentKey;
  std::string environment = "production";
  void Describe(auto& member) {
    member("bundle_id", bundleId), member("platform", platform);
    member("experiment_key", experimentKey), member("environment", environment);
  }
};

void SetUserProperty(const ExperimentData& experiment) {
  const std::string name = "ab_" + experiment.experimentKey;
  if (name.size() > LongestPropertyName)
    Log::Error("[ABTestRequester] Property " + name + " is longer than 24 characters.");
  OutsideUser::SetUserProperty(name, experiment.variantKey).Forget();
}

}  // namespace

void ABTestRequester::Start() {
  const bool hasTests = !_configuration.activeTests.empty() || _configuration.debugOptions;
  if (!hasTests || !_configuration.HasTestOnThisPlatform()) return;
  const bool ranBefore = !StatServer::DeviceInfoProvider::IsFirstInstall();
  if (_configuration.debugOptions) Preferences::Current().DeleteAll();
  const ABTestStatus status = StoredStatus();
  if (status == ABTestStatus::SuccessFail) _poster.PostABTestSuccess(_configuration.currentAbTestType);
  if (status != ABTestStatus::NotRequested) return;
  if (_configuration.testOnlyNewInstalls && ranBefore) return StoreStatus(ABTestStatus::Fail);
  RequestABTest().Forget();
}

std::string ABTestRequester::Request() const {
  if (const auto& debug = _configuration.debugOptions)
    return ToJson(ABTestRequest{debug->bundleId, debug->platform, {debug->experimentKey}});
  return ToJson(ABTestRequest{Device::Current().facts.appIdentifier, Shell::Context::PlatformString,
                              _configuration.GetExperimentKeys()});
}

Task<> ABTestRequester::RequestABTest() {
  if (_configuration.requestUrl.empty()) co_return;
  const WebResponse response = co_await PostJson(_configuration.requestUrl, Request());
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
  const Toolkit::AppStorageKey key = _configuration.GetStorageKey(experiment.experimentKey);
  if (key == Toolkit::AppStorageKey::UnknownExperiment)
    return Log::Info("ABTestRequester Response: FAIL UnknownExperiment");
  experiment.environment = "production";
  Toolkit::AppSavedPrefs::SetString(Toolkit::AppSection::ABTest, key, ToJson(experiment));
  Log::Info(std::string("ABTestRequester Response: TEST FOR [") + Toolkit::NameOf(key) +
            "] IS REQUESTED SUCCESSFULLY");
}

}  // namespace App::Analytics
