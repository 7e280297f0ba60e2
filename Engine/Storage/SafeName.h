#pragma once
#include <string_view>

namespace Engine {

// Whether a name from outside may become a file's or folder's name: it can't leave its folder or hide in it.
bool IsSafeName(std::string_view name);
// Such names with single slashes between them.
bool IsSafePath(std::string_view path);

}  // namespace Engine
