#pragma once
#include <cstdint>
#include <optional>

#include "Device/DeviceRecords.h"
#include "Storage/FileCalls.h"

namespace Engine {

struct Reminder {
  std::string title, text;
  std::int64_t due = 0, repeatEvery = 0;  // in seconds: due since 1970; repeatEvery 0: once

  void Describe(auto& member) {
    member("title", title), member("text", text), member("due", due), member("repeatEvery", repeatEvery);
  }
};

// The parent's answer and the reminders that are to come. Every change is written at once. A file that can't
// be read counts as empty, one that can't be written is logged: neither keeps a child from playing.
class ReminderFile {
 public:
  using Moment = std::chrono::system_clock::time_point;

  explicit ReminderFile(Path file);
  const Path& File() const { return file_; }

  std::optional<bool> Answer() const { return content_.isAllowed; }
  void SetAnswer(bool isAllowed);
  void Add(const Notification& notification);
  void Clear();

  // None unless the parent said yes. Of several that a switched-off computer has missed, the latest.
  std::optional<Reminder> Due(Moment now) const;
  // What was due goes, or waits for its next time.
  void MoveOn(Moment now);

 private:
  struct Content {
    std::optional<bool> isAllowed;
    std::vector<Reminder> reminders;

    void Describe(auto& member) { member("isAllowed", isAllowed), member("reminders", reminders); }
  };
  void Write() const;

  Path file_;
  Content content_;
};

}  // namespace Engine
