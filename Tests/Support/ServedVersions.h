#pragma once
#include <httplib.h>

#include <atomic>

#include "App/AppUpdate/UpdateAppRequestDataService.h"
#include "Storage/Json.h"

// Which builds of the app the version service knows: until it is told otherwise, any will do.
class ServedVersions {
 public:
  std::atomic<int> oldest = 0, newest = 0;

  void DefineAnswers(httplib::Server& library) {
    library.Post("/version-manager/shared-api/check-version", [this](const auto&, auto& response) {
      const App::AppUpdate::UpdateAppRequestModel known{.minimumRequired = {"", std::to_string(oldest)},
                                                        .latest = {"", std::to_string(newest)}};
      response.set_content(Engine::ToJson(known), "application/json");
    });
  }
};
