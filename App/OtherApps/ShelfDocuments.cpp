#include "App/OtherApps/ShelfDocuments.h"

#include "App/ContentDelivery/Fetching/Bounds.h"
#include "Core/Log.h"
#include "Storage/SafeName.h"

namespace App::OtherApps {

using namespace Engine;
namespace Bounds = ContentDelivery::Bounds;

MetaJson Checked(MetaJson meta) {
  if (meta.md5.empty() || meta.root.empty() || !IsSafeName(meta.ListName())) throw Failure("Invalid JSON");
  return meta;
}

ContentJson Checked(ContentJson content) {
  Bounds::Check(content.apps.size(), Bounds::Entries, "apps");
  std::erase_if(content.apps, [](const ShelfItemInfo& app) {
    if (IsSafeName(app.bundleId) && IsSafePath(app.icon) && IsSafePath(app.banner)) return false;
    Log::Warning("The shelf can't show \"" + app.bundleId + "\"");
    return true;
  });
  if (content.apps.empty()) throw Failure("the list has no app");
  if (!IsSafePath(content.badge)) content.badge.clear();
  return content;
}

}  // namespace App::OtherApps
