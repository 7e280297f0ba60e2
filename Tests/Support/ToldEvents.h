#pragma once
#include <cstddef>
#include <string>
#include <vector>

#include "Device/DeviceRecords.h"

namespace Play {

// "name key=value key=value".
std::string TextOf(const Engine::StatisticsEvent& event);

// What the app tells the statistics in this run, event by event.
class ToldEvents {
 public:
  static ToldEvents& Current();

  void Forget();  // all until now
  // As the next one, with * for what doesn't matter; empty: there is no more.
  void Expect(const std::string& event);
  // With what the maker's server has got: all that it was told, each once.
  bool AreAll(const std::vector<std::string>& taken) const;

 private:
  std::size_t next_ = 0;
};

}  // namespace Play
