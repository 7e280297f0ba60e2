#pragma once
#include <optional>

#include "App/AppUpdate/UpdateAppData.h"
#include "Async/Task.h"

namespace App::AppUpdate {

struct VersionModel {
  std::string Display;  // for people
  std::string Build;    // a whole number
  void Describe(auto& member) { member("display", Display), member("build", Build); }
};

struct UpdateAppRequestModel {
  VersionModel MinimumRequired, Latest;
  void Describe(auto& member) { member("minimum_required", MinimumRequired), member("latest", Latest); }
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
