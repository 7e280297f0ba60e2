#pragma once
#include <sys/types.h>

#include <optional>
#include <string>
#include <vector>

namespace Engine {

// A program of the user's PATH, started with its own arguments and never through a shell. It has nothing to
// do with the app's terminal, and may outlive the app. A program that isn't there counts as ended without
// success.
class OtherProgram {
 public:
  explicit OtherProgram(std::vector<std::string> command, int output = -1);

  // Runs a short program to its end, and ends it if it hangs. Returns the first 256 bytes that it
  // printed, or none if it failed.
  static std::optional<std::string> Ask(std::vector<std::string> command);

  bool HasEnded();
  bool HasSucceeded() const { return hasSucceeded_; }

 private:
  void WaitForEnd();

  pid_t process_ = 0;  // while it runs
  bool hasSucceeded_ = false;
};

}  // namespace Engine
