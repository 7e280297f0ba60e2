#pragma once
#include <string>

namespace Engine {

// Who called whom, this function's caller first, a line each: "DoodleSheets+0x1a2b3c". The program's symbols
// turn the numbers into names (llvm-symbolizer).
std::string StackTrace();

}  // namespace Engine
