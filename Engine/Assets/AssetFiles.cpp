#include "Assets/AssetFiles.h"

#include "Core/Failure.h"
#include "Storage/Files.h"
#include "Storage/SafeName.h"

namespace Engine {

std::string FolderOfName(const std::string& name) { return name.substr(0, name.rfind('/') + 1); }

std::string ShortName(const std::string& name) { return name.substr(name.rfind('/') + 1); }

std::string WithoutEnding(const std::string& name) {
  const std::size_t dot = name.rfind('.');
  return dot == std::string::npos || name.find('/', dot) != std::string::npos ? name : name.substr(0, dot);
}

Bytes AssetFiles::ReadBeside(const std::string& name, const std::string& neighbour) const {
  if (!IsSafePath(neighbour)) throw Failure(name + " names a file that can't be one: " + neighbour);
  return Read(FolderOfName(name) + neighbour);
}

bool FolderFiles::Has(const std::string& name) const {
  std::error_code none;
  return IsSafePath(name) && std::filesystem::is_regular_file(folder_ / name, none);
}

Bytes FolderFiles::Read(const std::string& name) const {
  if (!IsSafePath(name)) throw Failure("no file name: " + name);
  return Files::Read(folder_ / name);
}

}  // namespace Engine
