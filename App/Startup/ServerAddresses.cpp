#include "App/Startup/ServerAddresses.h"

#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Json.h"

namespace App::Startup {

using namespace Engine;

ServerAddresses ServerAddresses::Shipped() {
  const auto file = Files::ReadIfThere(Content::Root() / "Settings/Servers.json");
  return file ? FromJson<ServerAddresses>(TextOf(*file)) : ServerAddresses();
}

ServerAddresses ServerAddresses::AllAt(const std::string& server) {
  return {.content = server + "/doodle-sheets",
          .statistics = server,
          .experiments = server + "/apps/ab-testing",
          .experimentSuccesses = server + "/apps/ab-testing/success",
          .parentsPages = server + "/apps-parents-page/for-parents/",
          .shelf = server + "/shelf/v3/",
          .versions = server + "/version-manager/shared-api/check-version",
          .website = server,
          .supportMail = Shipped().supportMail};
}

}  // namespace App::Startup
