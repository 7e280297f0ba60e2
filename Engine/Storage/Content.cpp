#include "Storage/Content.h"

#include "Core/Failure.h"
#include "Core/Run.h"

namespace Engine {
namespace {

Path FindPacked() {
  const Path program = std::filesystem::read_symlink("/proc/self/exe");
  for (Path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
    if (std::filesystem::is_directory(folder / "Packed")) return folder / "Packed";
  throw Failure("the app's content is missing: no folder Packed beside " + program.string() + " or above");
}

}  // namespace

const Path& Content::Root() {
  Path& root = OfRun<Content>().root_;
  if (root.empty()) root = FindPacked();
  return root;
}

void Content::SetRoot(Path folder) { OfRun<Content>().root_ = std::move(folder); }

}  // namespace Engine
