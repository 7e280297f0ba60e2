#pragma once
#include <functional>
#include <string>

namespace App {

// A whole run in a window of this desktop, its files in the user's folders of that name. Start opens the
// first scene. The result is the process's exit code.
int RunInWindow(const std::string& folderName, const std::function<void()>& start);

}  // namespace App
