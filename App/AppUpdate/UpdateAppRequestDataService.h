#pragma once
#include <optional>

#include "App/AppUpdate/UpdateAppData.h"
#include "Async/Task.h"

namespace App::AppUpdate {

struct VersionModel {
  std::string display;  // for people
  std::string build;    // a whole number
  void Describe(auto& member) { member("display", display), member("build", build); }
};

struct UpdateAppRequestModel {
  VersionModel minimumRequired, latest;
  void Describe(auto& member) { member("minimum_required", minimumRequired), member("latest", latest); }
};

// Asks the version service which builds may still be used.
class UpdateAppRequestDataService : public Tracked {
 public:
  explicit UpdateAppRequestDataService(const UpdateAppData& data) : _updateAppData(data) {}

  // None whenever anything fails.
  Task<std::optional<UpdateAppRequestModel>> GetAppVersionDataAsync(std::string appID, std::string platform,
                                                                    CancellationToken token);
  static std::string GetEnvironment() { return "production"; }

 private:
  Task<std::string> PostRequestAsync(std::string postData, CancellationToken token);

  const UpdateAppData& _updateAppData;
};

}  // namespace App::AppUpdate
