#include "Core/Run.h"

#include <malloc.h>

#include <atomic>

#include "Core/Failure.h"

namespace Engine {
namespace {
Run* current = nullptr;

// By itself the C library learns from the first pictures to keep the room of all later ones for itself.
void GiveFreedMemoryBack() {
  constexpr int LargeBlock = 400'000, MostKept = 4'000'000;
  mallopt(M_MMAP_THRESHOLD, LargeBlock);
  mallopt(M_TRIM_THRESHOLD, MostKept);
  mallopt(M_ARENA_MAX, 2);
}

}  // namespace

Run::Run() {
  if (current) throw Failure("a run is already going on");
  GiveFreedMemoryBack();
  current = this;
}

Run::~Run() {
  while (!order_.empty()) {
    const std::size_t slot = order_.back();
    order_.pop_back();
    // Its own destructor may still ask for it.
    std::shared_ptr<void> part = std::move(parts_[slot]);
    parts_[slot] = std::shared_ptr<void>(std::shared_ptr<void>(), part.get());
    part.reset();
    parts_[slot].reset();
  }
  current = nullptr;
}

Run& Run::Current() {
  if (!current) throw Failure("no run has been started");
  return *current;
}

bool Run::Exists() { return current != nullptr; }

std::size_t Run::NextSlot() {
  static std::atomic<std::size_t> count = 0;
  return count++;
}

void Run::Store(std::size_t slot, std::shared_ptr<void> part) {
  if (slot >= parts_.size()) parts_.resize(slot + 1);
  parts_[slot] = std::move(part);
  order_.push_back(slot);
}

}  // namespace Engine
