#include "Net/Network.h"

#include <ifaddrs.h>
#include <net/if.h>

#include <memory>
#include <string_view>

#include "Core/Run.h"

namespace Engine {
namespace {

bool IsConnected(const ifaddrs& interface) {
  const bool hasAddress = interface.ifa_addr && (interface.ifa_addr->sa_family == AF_INET ||
                                                 interface.ifa_addr->sa_family == AF_INET6);
  return hasAddress && (interface.ifa_flags & IFF_RUNNING) && !(interface.ifa_flags & IFF_LOOPBACK);
}

// The names that Linux gives to modems.
bool IsModem(std::string_view name) {
  return name.starts_with("ww") || name.starts_with("ppp") || name.starts_with("rmnet");
}

}  // namespace

Network& Network::Current() { return OfRun<Network>(); }

Reachability Network::Reach() const {
  if (forced) return *forced;
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return Reachability::None;
  const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> list(first, freeifaddrs);
  Reachability best = Reachability::None;
  for (const ifaddrs* interface = first; interface; interface = interface->ifa_next) {
    if (!IsConnected(*interface)) continue;
    if (!IsModem(interface->ifa_name)) return Reachability::Local;
    best = Reachability::Carrier;
  }
  return best;
}

}  // namespace Engine
