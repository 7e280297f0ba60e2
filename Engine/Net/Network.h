#pragma once
#include <optional>

namespace Engine {

enum class Reachability { None, Carrier, Local };

// What the run knows of the network it is in.
struct Network {
  // In place of what the system says; with None no request gets through.
  std::optional<Reachability> forced;

  static Network& Current();
  Reachability Reach() const;
};

}  // namespace Engine
