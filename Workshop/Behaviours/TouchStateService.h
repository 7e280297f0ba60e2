#pragma once
#include <algorithm>
#include <set>
#include <vector>

namespace Workshop {

// Which fingers count, the oldest first, and which are left out until they are lifted.
class TouchStateService {
 public:
  int ActiveCount() const { return int(_active.size()); }
  int GetOldestActiveFinger() const { return _active.empty() ? -1 : _active.front(); }
  bool IsActive(int finger) const { return std::ranges::find(_active, finger) != _active.end(); }
  bool IsIgnored(int finger) const { return _ignored.contains(finger); }

  void AddActive(int finger) {
    if (!IsActive(finger)) _active.push_back(finger);
  }
  void RemoveActive(int finger) { std::erase(_active, finger); }
  void AddIgnored(int finger) { _ignored.insert(finger); }
  void RemoveIgnored(int finger) { _ignored.erase(finger); }
  void ClearAll() { _active.clear(), _ignored.clear(); }

 private:
  std::vector<int> _active;
  std::set<int> _ignored;
};

}  // namespace Workshop
