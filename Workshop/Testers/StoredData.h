#pragma once
#include <vector>

#include "Storage/FileCalls.h"

namespace Workshop {

using Engine::Path;

// What the app keeps on the device: drawings, settings, waiting statistics and downloads.
namespace StoredData {

std::vector<Path> Folders();

// Deletes all that is in the folder and tells the log of each thing; the folder itself stays. None there is
// fine. A link within it goes, what it leads to stays; a folder that is a link itself is refused.
void Empty(const Path& folder);

}  // namespace StoredData
}  // namespace Workshop
