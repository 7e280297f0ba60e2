#include "Core/StackTrace.h"

#include <dlfcn.h>
#include <execinfo.h>

#include <array>
#include <cstdio>
#include <cstring>

namespace Engine {
namespace {

// Without the folder, which may tell a user's name.
std::string NameOf(const char* file) {
  const char* slash = std::strrchr(file, '/');
  return slash ? slash + 1 : file;
}

std::string LineOf(void* address) {
  Dl_info info{};
  if (!dladdr(address, &info) || !info.dli_fname) return "?";
  std::array<char, 32> offset{};
  std::snprintf(offset.data(), offset.size(), "+%#tx",
                static_cast<char*>(address) - static_cast<char*>(info.dli_fbase));
  return NameOf(info.dli_fname) + offset.data();
}

}  // namespace

std::string StackTrace() {
  std::array<void*, 24> addresses{};
  const int count = backtrace(addresses.data(), int(addresses.size()));
  std::string lines;
  for (int i = 1; i < count; ++i) lines += (i > 1 ? "\n" : "") + LineOf(addresses[std::size_t(i)]);
  return lines;
}

}  // namespace Engine
