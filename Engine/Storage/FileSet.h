#pragma once
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "Storage/SaveOrder.h"

namespace Engine {

inline Path FolderOf(const Path& file) { return file.has_parent_path() ? file.parent_path() : Path("."); }

// Files that belong together, saved all or none. How a save goes:
// 1. The new files are written into a hidden folder beside their places, and synced.
// 2. A mark that lists them is written there and synced: from now on the set counts as saved.
// 3. The files are moved to their places; the mark and the hidden folder go.
// Whoever looks into the folder next, through Files, finishes a marked set and discards an unmarked one.
class FileSet {
 public:
  // Take the turn where the save is decided; the saving itself may run on a worker.
  explicit FileSet(const Path& folder) : folder_(WholePath(folder)) {}

  // Relative to the folder, at most one folder deeper.
  void Add(std::string name, Bytes content);
  void Remove(std::string name);
  // Fails as a whole. Removing alone needs no room on the disk.
  void Save() const;

  // From now on no earlier turn changes its files any more.
  void TakePrecedence() const;
  // Each file that no later turn has changed. No content: it is to be removed.
  void ForEach(const std::function<void(const Path& file, const Bytes* content)>& visit) const;

  // Completes or discards what an interrupted save has left where this file lives.
  static void Settle(const Path& file);
  // The same, but it is enough that the saved files are in their places.
  static void SettleForReading(const Path& file);

 private:
  bool IsOutdated() const;
  void Stage(const Path& staging) const;
  void StageOrRemove() const;

  Path folder_;
  SaveTurn turn_;
  std::vector<std::pair<std::string, Bytes>> files_;
  std::vector<std::string> removed_;
};

}  // namespace Engine
