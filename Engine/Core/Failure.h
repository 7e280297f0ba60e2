#pragma once
#include <stdexcept>
#include <string>

namespace Engine {

// The ordinary failure of a call: its text names the value that was wrong.
class Failure : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

}  // namespace Engine
