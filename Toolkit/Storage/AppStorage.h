#pragma once
#include <string>

#include "Storage/Folders.h"
#include "Toolkit/Storage/AppSection.h"

// Each section has a folder of its own among the run's files.
namespace Toolkit::AppStorage {

// Section and file get lower-case names. A file name that could lead out of the folder is a failure.
Engine::Path GetPath(AppSection section, const std::string& fileName, const std::string& extension);

// Where the pictures of the parents' area are downloaded from; empty until it is known.
const std::string& CdnDomain();
void SetDomain(std::string domain);

}  // namespace Toolkit::AppStorage
