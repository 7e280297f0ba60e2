#pragma once
#include <string>

#include "Storage/Folders.h"
#include "Toolkit/Storage/AppSection.h"

// One folder a section, beneath the run's own files.
namespace Toolkit::AppStorage {

// In lower case. A name that could lead out of the folder is a failure.
Engine::Path GetPath(AppSection section, const std::string& fileName, const std::string& extension);

// Where the pictures of the parents' area are downloaded from; empty until it is known.
const std::string& CdnDomain();
void SetDomain(std::string domain);

}  // namespace Toolkit::AppStorage
