#pragma once
#include "Net/Network.h"

// Which network the device is in. Whether a server can be reached through it is another question.
namespace Workshop::InternetManager {

enum class NetworkTypes { None, Mobile, WiFi };

inline NetworkTypes NetworkType() {
  switch (Engine::Network::Current().Reach()) {
    case Engine::Reachability::Local:
      return NetworkTypes::WiFi;
    case Engine::Reachability::Carrier:
      return NetworkTypes::Mobile;
    default:
      return NetworkTypes::None;
  }
}
inline bool IsInternetWorking() { return NetworkType() != NetworkTypes::None; }

}  // namespace Workshop::InternetManager
