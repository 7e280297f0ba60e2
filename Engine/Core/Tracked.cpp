#include "Core/Tracked.h"

#include <atomic>

namespace Engine {
namespace {
std::atomic<ObjectId> lastId = 0;
thread_local std::weak_ptr<void> currentMemory;
}  // namespace

Tracked::MemoryScope::MemoryScope(std::weak_ptr<void> memory)
    : previous_(std::exchange(currentMemory, std::move(memory))) {}

Tracked::MemoryScope::~MemoryScope() { currentMemory = std::move(previous_); }

Tracked::Tracked()
    : life_(std::make_shared<Life>(++lastId, true, false, currentMemory, std::weak_ptr<void>())) {}

Tracked::~Tracked() { EndLife(); }

std::shared_ptr<void> Tracked::Pin() const {
  auto used = life_->used.lock();
  if (!used) return Memory();
  return std::make_shared<std::pair<std::shared_ptr<void>, std::shared_ptr<void>>>(std::move(used), Memory());
}

}  // namespace Engine
