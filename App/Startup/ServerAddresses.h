#pragma once
#include <string>

namespace App {

// Whom the app talks to. Where an address is empty there is nobody, and nothing is asked or sent.
struct ServerAddresses {
  std::string content, statistics, experiments, experimentSuccesses;
  std::string parentsPages, shelf, versions;
  std::string website, supportMail;  // only opened in other apps

  // For the app itself: as Settings/Servers.json has them, unless a server to try it with is named.
  static ServerAddresses ShippedOr(const std::string& server);
  // For trying the app, whatever it ships with: all at one server, or nobody.
  static ServerAddresses ForTrying(const std::string& server = "");

  void Describe(auto& member) {
    member("content", content), member("statistics", statistics), member("experiments", experiments);
    member("experimentSuccesses", experimentSuccesses), member("parentsPages", parentsPages);
    member("shelf", shelf), member("versions", versions);
    member("website", website), member("supportMail", supportMail);
  }
};

}  // namespace App
