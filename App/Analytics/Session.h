#pragma once
#include <cstdint>
#include <string>

#include "App/Preferences/PPValues.h"

namespace App::Analytics {

struct SessionStartData {
  std::int32_t SessionCount = 0, SecondsPassed = 0;  // since the session before
  std::string Orientation;
};
struct SessionEndData {
  std::int32_t SecondsPlayed = 0;
};

// From when the child turns to the app until it turns away.
class Session {
 public:
  explicit Session(const PPValues& values) : _values(values) {}

  void Open();
  void Close();
  const SessionStartData& StartData() const { return _start; }
  const SessionEndData& EndData() const { return _end; }

 private:
  const PPValues& _values;
  SessionStartData _start;
  SessionEndData _end;
  std::int64_t _startTime = 0;
};

}  // namespace App::Analytics
