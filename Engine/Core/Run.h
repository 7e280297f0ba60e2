#pragma once
#include <cstddef>
#include <memory>
#include <vector>

namespace Engine {

// One life of the app from start to quit. What is process-wide for the app hangs here, so that one
// process can end a run and start the next over the same files.
class Run {
 public:
  Run();
  ~Run();
  Run(const Run&) = delete;
  Run& operator=(const Run&) = delete;

  static Run& Current();
  static bool Exists();

  // The run's own T: made at the first call, destroyed with the run, the youngest first.
  template <class T>
  T& Get() {
    static const std::size_t slot = NextSlot();
    if (slot >= parts_.size()) parts_.resize(slot + 1);
    if (!parts_[slot]) Store(slot, std::make_shared<T>());
    return *static_cast<T*>(parts_[slot].get());
  }

 private:
  static std::size_t NextSlot();
  void Store(std::size_t slot, std::shared_ptr<void> part);

  std::vector<std::shared_ptr<void>> parts_;
  std::vector<std::size_t> order_;
};

template <class T>
T& OfRun() {
  return Run::Current().Get<T>();
}

}  // namespace Engine
