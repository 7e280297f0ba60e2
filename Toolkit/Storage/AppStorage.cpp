#include "Toolkit/Storage/AppStorage.h"

#include "Core/LowerCase.h"
#include "Core/Run.h"
#include "Storage/SafeName.h"

namespace Toolkit::AppStorage {
namespace {

using namespace Engine;

struct Domain {
  std::string name;
};

}  // namespace

Path GetPath(AppSection section, const std::string& fileName, const std::string& extension) {
  if (!IsSafeName(fileName)) throw Failure("\"" + fileName + "\" can't be the name of a file");
  return Folders::Current().Persistent() / LowerCase(NameOf(section)) / (LowerCase(fileName) + extension);
}

const std::string& CdnDomain() { return OfRun<Domain>().name; }
void SetDomain(std::string domain) { OfRun<Domain>().name = std::move(domain); }

}  // namespace Toolkit::AppStorage
