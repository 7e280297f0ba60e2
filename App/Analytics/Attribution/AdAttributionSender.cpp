#include "App/Analytics/Attribution/AdAttributionSender.h"

#include "App/Analytics/StatServer/PostJson.h"
#include "Core/Log.h"
#include "Device/Device.h"
#include "Storage/Json.h"

namespace App::Analytics::AdAttributionSender {
namespace {

using namespace Engine;

constexpr const char* TokenPath = "/stat/ads/apple/search-ads";
constexpr int Ok = 200, BadRequest = 400, UnprocessableEntity = 422;

struct AdAttributionRequest {
  std::string attributionToken, vendorID = "no_vendor", bundleID;
  void Describe(auto& member) {
    member("attributionToken", attributionToken), member("vendorID", vendorID), member("bundleID", bundleID);
  }
};

std::string BodyFor(const std::string& token) {
  const std::string& app = Device::Current().facts.appIdentifier;
  return ToJson(
      AdAttributionRequest{.attributionToken = token, .bundleID = app.empty() ? "no_bundle_id" : app});
}

std::string OutcomeOf(const WebResponse& response) {
  switch (response.status) {
    case Ok:
      return "Request sent successfully";
    case BadRequest:
      return "Attribution token not valid";
    case UnprocessableEntity:
      return "Validation error";
    default:
      return response.error;
  }
}

}  // namespace

Task<bool> PostAdAttribution(const StatServerConfiguration& server, std::string token) {
  if (token.empty()) Log::Info("[StatServer] AdAttributionRequest is null");
  if (token.empty() || server.baseUrl.empty()) co_return false;
  const WebResponse response = co_await PostJson(server.baseUrl + TokenPath, BodyFor(token));
  Log::Info("[StatServer] " + OutcomeOf(response));
  co_return response.status == Ok;
}

}  // namespace App::Analytics::AdAttributionSender
