#include <algorithm>

#include "Core/Failure.h"
#include "Storage/Files.h"
#include "Storage/SafeName.h"
#include "Storage/Zip.h"

namespace Engine {
namespace {

std::map<std::string, Path> FilesBelow(const Path& folder) {
  std::map<std::string, Path> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.is_regular_file())
      files[entry.path().lexically_relative(folder).generic_string()] = entry.path();
  return files;
}

}  // namespace

Bytes PackFiles(const std::vector<Path>& filesAndFolders) {
  std::map<std::string, Path> files;
  for (const Path& path : filesAndFolders) {
    if (std::filesystem::is_directory(path))
      files.merge(FilesBelow(path));
    else
      files.emplace(path.filename(), path);
  }
  ZipWriter archive;
  for (const auto& [name, file] : files) {
    if (!IsSafePath(name)) throw Failure("no name for a packed file: " + name);
    archive.Add(name, Files::Read(file));
  }
  return archive.Finish();
}

}  // namespace Engine
