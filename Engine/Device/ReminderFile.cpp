#include "Device/ReminderFile.h"

#include "Core/Log.h"
#include "Storage/Files.h"
#include "Storage/Json.h"

namespace Engine {
namespace {

std::int64_t SecondsOf(ReminderFile::Moment moment) { return std::chrono::system_clock::to_time_t(moment); }

}  // namespace

ReminderFile::ReminderFile(Path file) : file_(std::move(file)) {
  try {
    if (Files::Exists(file_)) content_ = FromJson<Content>(std::string_view(Files::ReadText(file_)));
  } catch (const Failure& failure) {
    Log::Warning("the reminders can't be read: " + std::string(failure.what()));
  }
}

void ReminderFile::SetAnswer(bool isAllowed) {
  content_.isAllowed = isAllowed;
  Write();
}

void ReminderFile::Add(const Notification& notification) {
  content_.reminders.push_back({notification.title, notification.text, SecondsOf(notification.fireTime),
                                notification.repeatEvery.count()});
  Write();
}

void ReminderFile::Clear() {
  if (content_.reminders.empty()) return;
  content_.reminders.clear();
  Write();
}

std::optional<Reminder> ReminderFile::Due(Moment now) const {
  if (content_.isAllowed != true) return std::nullopt;
  std::optional<Reminder> latest;
  for (const Reminder& reminder : content_.reminders)
    if (reminder.due <= SecondsOf(now) && (!latest || reminder.due > latest->due)) latest = reminder;
  return latest;
}

void ReminderFile::MoveOn(Moment now) {
  const std::int64_t second = SecondsOf(now);
  for (Reminder& reminder : content_.reminders)
    if (reminder.repeatEvery > 0 && reminder.due <= second)
      reminder.due = second + reminder.repeatEvery - (second - reminder.due) % reminder.repeatEvery;
  std::erase_if(content_.reminders, [second](const Reminder& reminder) { return reminder.due <= second; });
  Write();
}

void ReminderFile::Write() const {
  try {
    Files::WriteText(file_, ToJson(content_, 2));
  } catch (const Failure& failure) {
    Log::Warning("the reminders can't be kept: " + std::string(failure.what()));
  }
}

}  // namespace Engine
