#pragma once
#include <string>

namespace App::Startup {

// Whom the app talks to. Where an address is empty there is nobody, and nothing is asked or sent.
struct ServerAddresses {
  std::string content, statistics, experiments, experimentSuccesses;
  std::string parentsPages, shelf, versions;
  std::string website, supportMail;  // only opened in other apps

  static ServerAddresses Shipped();  // as Settings/Servers.json has them
  static ServerAddresses AllAt(const std::string& server);

  void Describe(auto& member) {
    member("content", content), member("statistics", statistics), member("experiments", experiments);
    member("experimentSuccesses", experimentSuccesses), member("parentsPages", parentsPages);
    member("shelf", shelf), member("versions", versions);
    member("website", website), member("supportMail", supportMail);
  }
};

}  // namespace App::Startup
