#include "App/Analytics/Experiments/ABTestConfiguration.h"

#include <algorithm>

#include "App/Shell/Context.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Analytics {
namespace {

using Toolkit::AppSection, Toolkit::AppStorageKey;

constexpr const char* StatusNames[] = {"NotRequested", "Launched", "Success", "Fail", "SuccessFail"};

}  // namespace

std::vector<std::string> ABTestConfiguration::GetExperimentKeys() const {
  std::vector<std::string> keys;
  for (const ABTestPair& test : activeTests) keys.push_back(test.experimentKey);
  return keys;
}

AppStorageKey ABTestConfiguration::GetStorageKey(const std::string& experimentKey) const {
  const auto found = std::ranges::find(activeTests, experimentKey, &ABTestPair::experimentKey);
  return found == activeTests.end() ? AppStorageKey::UnknownExperiment : found->testType;
}

bool ABTestConfiguration::HasTestOnThisPlatform() const {
  switch (Shell::Context::TargetStore) {
    case Shell::Store::STORE_APPLE:
      return ios;
    case Shell::Store::STORE_GOOGLE_PLAY:
      return android;
    case Shell::Store::STORE_AMAZON:
      return amazon;
  }
  return false;
}

ABTestStatus StoredStatus() {
  const std::string stored =
      Toolkit::AppSavedPrefs::GetString(AppSection::ABTest, AppStorageKey::MainABTestStatus, "NotRequested");
  const auto* found = std::ranges::find(StatusNames, stored);
  return found == std::end(StatusNames) ? ABTestStatus::NotRequested : ABTestStatus(found - StatusNames);
}

void StoreStatus(ABTestStatus status) {
  Toolkit::AppSavedPrefs::SetString(AppSection::ABTest, AppStorageKey::MainABTestStatus,
                                    StatusNames[int(status)]);
}

}  // namespace App::Analytics
