#pragma once
#include <map>
#include <string>

namespace Toolkit {

// Texts of a file by lower-case language name and by name of text. Languages without words, and names that
// aren't known, get the English ones.
class TextTables {
 public:
  explicit TextTables(const std::string& file);  // of the packed texts
  std::string Text(const std::string& name, const std::string& language) const;

 private:
  std::map<std::string, std::map<std::string, std::string>> _textsByLanguage;
};

}  // namespace Toolkit
