#pragma once
#include "Storage/FileCalls.h"

// What other processes want of this one.
namespace Engine::ProcessCalls {

// From now on logging out, or "kill" without force, doesn't end the process: the app leaves by itself.
void Watch();
bool IsAskedToEnd();
// Once for each copy that was started meanwhile.
bool TakeCallToFront();

// Two copies of the app would overwrite each other's files. False when another one has the folder; that is
// called to the front. Held until the process ends.
bool ClaimFolder(const Path& folder);

}  // namespace Engine::ProcessCalls
