#pragma once
#include "Toolkit/Screen/ScreenUtils.h"

// By the screen's shape alone, as the maker's shelf and its parents' area see it.
namespace Toolkit::DeviceInfo {

inline bool IsIpad() { return double(ScreenUtils::GetAspectRatio()) <= 1.61; }
inline bool IsLongScreen() { return ScreenUtils::GetAspectRatio() > 2; }

}  // namespace Toolkit::DeviceInfo
