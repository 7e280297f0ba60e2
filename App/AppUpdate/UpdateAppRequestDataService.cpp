#include "App/AppUpdate/UpdateAppRequestDataService.h"

#include "Core/Log.h"
#include "Net/WebRequest.h"
#include "Storage/Json.h"

namespace App::AppUpdate {
namespace {

constexpr std::size_t LargestAnswer = 1 << 16;

struct Question {
  std::string platform, appId, environment;
  void Describe(auto& member) {
    member("platform", platform), member("app_id", appId), member("environment", environment);
  }
};

}  // namespace

Task<std::optional<UpdateAppRequestModel>> UpdateAppRequestDataService::GetAppVersionDataAsync(
    std::string appID, std::string platform, CancellationToken token) {
  try {
    const std::string question = ToJson(Question{platform, appID, GetEnvironment()});
    co_return FromJson<UpdateAppRequestModel>(co_await PostRequestAsync(question, token));
  } catch (...) {
    Log::Warning("[UpdateAppRequestDataService] " + _updateAppData.url + ": " +
                 TextOf(std::current_exception()));
  }
  co_return std::nullopt;
}

Task<std::string> UpdateAppRequestDataService::PostRequestAsync(std::string postData,
                                                                CancellationToken token) {
  Log::Info("[UpdateAppRequestDataService] PostRequest:\n" + postData);
  const WebResponse response = co_await Send({.url = _updateAppData.url,
                                              .method = WebMethod::Post,
                                              .body = Bytes(postData.begin(), postData.end()),
                                              .headers = {{"Content-Type", "application/json"}},
                                              .timeoutSeconds = _updateAppData.requestTimeoutSeconds,
                                              .largestBody = LargestAnswer},
                                             token);
  if (!response) throw Failure(response.error);
  Log::Info("[UpdateAppRequestDataService] Response:\n" + response.Text());
  co_return response.Text();
}

}  // namespace App::AppUpdate
