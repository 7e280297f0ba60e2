#include "Device/LinuxDevice.h"

#include <spawn.h>
#include <sys/sysinfo.h>
#include <unistd.h>

#include <cstdlib>

#include "Core/Log.h"

namespace Engine {
namespace {

// "pt_BR.UTF-8" as "pt-BR"; English where nothing better is set.
std::string LanguageTag() {
  for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    const char* value = std::getenv(name);
    if (!value || !*value) continue;
    std::string tag(value);
    tag = tag.substr(0, tag.find_first_of(".@"));
    if (tag == "C" || tag == "POSIX") break;
    if (const auto border = tag.find('_'); border != std::string::npos) tag[border] = '-';
    return tag;
  }
  return "en-US";
}

int MemoryMegabytes() {
  struct sysinfo info{};
  if (sysinfo(&info) != 0) return 4000;
  return int(std::uint64_t(info.totalram) * info.mem_unit / (1024 * 1024));
}

}  // namespace

LinuxDevice::LinuxDevice() {
  facts.languageTag = LanguageTag();
  const auto border = facts.languageTag.find('-');
  if (border != std::string::npos) facts.region = facts.languageTag.substr(border + 1);
  facts.memoryMegabytes = MemoryMegabytes();
}

// By its own argument, never through a shell.
void LinuxDevice::OpenAddress(const std::string& address) {
  Device::OpenAddress(address);
  std::string program = "xdg-open", argument = address;
  char* arguments[] = {program.data(), argument.data(), nullptr};
  pid_t child = 0;
  if (posix_spawnp(&child, "xdg-open", nullptr, nullptr, arguments, environ) != 0)
    Log::Warning("no program opens addresses here: " + address);
}

}  // namespace Engine
