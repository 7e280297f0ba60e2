#include "Net/PartialFile.h"

#include <atomic>

#include "Storage/Files.h"

namespace Engine {

// A name of its own: the file may be asked for again before this one has gone.
PartialFile::PartialFile(Path file) : file_(std::move(file)) {
  static std::atomic<int> count = 0;
  beside_ = file_.parent_path() / ("." + file_.filename().string() + ".part" + std::to_string(++count));
}

PartialFile::~PartialFile() {
  std::error_code none;
  if (open_) std::filesystem::remove(beside_, none);
}

void PartialFile::Open() {
  if (open_) return;
  FileCalls::CreateFolders(beside_.parent_path());
  open_.emplace(beside_, O_WRONLY | O_CREAT | O_TRUNC);
}

void PartialFile::Append(ByteView piece) {
  Open();
  open_->Write(piece);
}

void PartialFile::Keep() {
  Open();
  open_->Sync();
  Files::Move(beside_, file_);
  open_.reset();
}

}  // namespace Engine
