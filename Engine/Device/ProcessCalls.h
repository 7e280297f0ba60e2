#pragma once
#include "Storage/FileCalls.h"

// What other processes want of this one.
namespace Engine::ProcessCalls {

// From now on logging out, or "kill" without force, doesn't end the process: the app leaves by itself. Nor
// does writing to a program that is gone. Before any other thread is started.
void Watch();
bool IsAskedToEnd();
// Whether a copy was started meanwhile. That hears that this one stays, and ends.
bool AnswerCallToFront();

// Two copies of the app would overwrite each other's files. One that has the folder is called to the front:
// false when it answers. If it is leaving, it doesn't, and is waited for. Held until the process ends.
bool ClaimFolder(const Path& folder);

// The same program with the same arguments, in this process's place.
void StartAnew();

}  // namespace Engine::ProcessCalls
