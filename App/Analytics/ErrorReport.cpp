#include "App/Analytics/ErrorReport.h"

#include <cstdlib>

#include "Storage/Content.h"
#include "Storage/Folders.h"

namespace App::Analytics {
namespace {

using namespace Engine;

void Shorten(std::string& text, const std::string& folder, const std::string& name) {
  if (folder.size() <= 1) return;
  for (auto at = text.find(folder); at != std::string::npos; at = text.find(folder, at + name.size()))
    text.replace(at, folder.size(), name);
}

}  // namespace

std::string WithShortPaths(std::string text) {
  const Folders& folders = Folders::Current();
  for (const Path& folder : {folders.Persistent(), folders.TemporaryCache(), Content::Root()})
    Shorten(text, folder, folder.filename());
  if (const char* home = std::getenv("HOME")) Shorten(text, home, "~");
  return text;
}

}  // namespace App::Analytics
