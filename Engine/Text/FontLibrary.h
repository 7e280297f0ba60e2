#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "Text/Font.h"

namespace Engine {

// The typefaces by name, which is their file's name without its ending: "Quicksand-Bold".
// Looks in the packed content, then in the system's folders.
class FontLibrary {
 public:
  static FontLibrary& Current();

  // The named one first, then those that help out where it lacks a character. A name that isn't there is
  // logged once and left out; having no typeface at all is a failure.
  const std::vector<const Font*>& Chain(const std::string& name);
  // Fails by name when it is missing.
  const Font& Get(const std::string& name);
  bool Has(const std::string& name);

  // Chinese, Japanese and Korean share characters but not their shapes: the language's code chooses.
  void SetLanguage(std::string_view code);
  // Another number whenever texts have to be laid out again.
  int Version() const { return version_; }

 private:
  const std::filesystem::path* FileOf(const std::string& name);
  void FindFiles(const std::filesystem::path& folder);
  const Font* GetOrNone(const std::string& name);
  void Forget();

  std::map<std::string, std::filesystem::path> files_;
  int foldersSearched_ = 0;
  std::map<std::string, std::unique_ptr<Font>> fonts_;  // by name and index in the file
  std::map<std::string, std::vector<const Font*>> chains_;
  unsigned regionalIndex_ = 0;
  int version_ = 0;
};

}  // namespace Engine
