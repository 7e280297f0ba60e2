#pragma once
#include <vector>

#include "Graphics/Renderer.h"

namespace Engine {

// The run's active renderers in the order in which they are drawn.
class RenderQueue : public Tracked {
 public:
  static RenderQueue& Current() { return OfRun<RenderQueue>(); }

  void Add(Renderer& renderer);
  void Remove(Renderer& renderer);
  void SortAgain() { isSorted_ = false; }

  // Adds the renderers that the view touches, if the bit of their object's layer is set.
  void AddTo(DrawList& list, const Rect& view, unsigned layers);

 private:
  struct Entry {
    Renderer* renderer = nullptr;
    const Transform* place = nullptr;
    std::uint32_t version = 0;
    int layer = 0, order = 0;
    float distance = 0;
    ObjectId id = 0;
    bool operator<(const Entry& other) const;
  };
  void Sort();

  std::vector<Entry> entries_;
  bool isSorted_ = true;
};

}  // namespace Engine
