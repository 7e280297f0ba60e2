#include "Storage/FreeName.h"

#include <algorithm>

#include "Storage/FileSet.h"

namespace Engine {

bool IsTaken(const Path& name) {
  const auto names = FileCalls::NamesIn(FolderOf(name));
  return std::ranges::find(names, name.filename().string()) != names.end();
}

Path FreeNameBeside(const Path& file) {
  Path free = file;
  for (int i = 1; IsTaken(free); ++i)
    free.replace_filename("damaged-" + file.stem().string() + "-" + std::to_string(i) +
                          file.extension().string());
  return free;
}

}  // namespace Engine
