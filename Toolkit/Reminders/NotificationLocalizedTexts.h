#pragma once
#include <map>
#include <string>

namespace Toolkit {

// What the reminders say, by lower-case language name and by name of text. Languages without words, and
// names that aren't known, get the English ones.
class NotificationLocalizedTexts {
 public:
  NotificationLocalizedTexts();
  std::string Text(const std::string& name, std::string language) const;

 private:
  std::map<std::string, std::map<std::string, std::string>> textsByLanguage_;
};

}  // namespace Toolkit
