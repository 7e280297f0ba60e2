#pragma once
#include <source_location>
#include <string_view>

namespace App::Shell {

enum class LogTarget { AllDevelopment, EditorOnly };

// For those who develop the app; this build writes none of it.
struct DevLogger {
  using Place = std::source_location;
  static void Log(std::string_view, LogTarget = LogTarget::AllDevelopment, Place = Place::current()) {}
  static void LogWarning(std::string_view, LogTarget = LogTarget::AllDevelopment, Place = Place::current()) {}
  static void LogError(std::string_view, LogTarget = LogTarget::AllDevelopment, Place = Place::current()) {}
};

}  // namespace App::Shell
