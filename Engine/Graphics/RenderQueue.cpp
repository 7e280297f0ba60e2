#include "Graphics/RenderQueue.h"

#include <algorithm>
#include <tuple>

namespace Engine {

bool RenderQueue::Entry::operator<(const Entry& other) const {
  return std::tuple(layer, order, -distance, id) <
         std::tuple(other.layer, other.order, -other.distance, other.id);
}

void RenderQueue::Add(Renderer& renderer) {
  renderer.place_ = entries_.size();
  entries_.push_back({&renderer, &renderer.Place(), 0, 0, 0, 0, renderer.Id()});
  isSorted_ = false;
}

void RenderQueue::Remove(Renderer& renderer) {
  entries_[renderer.place_].renderer = nullptr;
  isSorted_ = false;
}

void RenderQueue::Sort() {
  for (Entry& entry : entries_) {
    if (!entry.renderer || entry.version == entry.place->Version()) continue;
    const float distance = entry.place->Position().z;
    entry.version = entry.place->Version();
    if (distance != entry.distance) isSorted_ = false;
    entry.distance = distance;
  }
  if (isSorted_) return;
  std::erase_if(entries_, [](const Entry& entry) { return !entry.renderer; });
  for (Entry& entry : entries_) {
    entry.layer = entry.renderer->layerIndex_;
    entry.order = entry.renderer->order_;
  }
  std::sort(entries_.begin(), entries_.end());
  for (std::size_t i = 0; i < entries_.size(); ++i) entries_[i].renderer->place_ = i;
  isSorted_ = true;
}

void RenderQueue::AddTo(DrawList& list, const Rect& view, unsigned layers) {
  Sort();
  for (const Entry& entry : entries_) {
    if (!(layers >> entry.renderer->Object().Layer() & 1)) continue;
    if (entry.renderer->Bounds().Overlaps(view)) entry.renderer->AddTo(list);
  }
}

}  // namespace Engine
