#pragma once
#include <cstddef>
#include <memory>

namespace Engine {

// Memory that is new to the process costs a fault for each page, in a virtual machine 10 ms a megabyte: more
// than all else that is done with a picture. So everything comes from one heap of huge pages, where the
// system has them, and what one screen has freed serves the next. Once for the process.
void PrepareHeap();

// For when nobody plays: what is freed goes back to the system, and who needs memory next waits for it again.
void GiveBackFreeMemory();

// Memory whose faults a worker has taken. The main thread gives it up just before it asks for as much, or
// makes a driver ask: then no frame has to wait for them.
class WarmRoom {
 public:
  WarmRoom() = default;
  explicit WarmRoom(std::size_t bytes);
  void GiveUp() { block_ = nullptr; }

 private:
  std::unique_ptr<char[]> block_;
};

}  // namespace Engine
