#include "Graphics/Renderer.h"

#include <algorithm>

#include "Graphics/RenderQueue.h"

namespace Engine {

int SortingLayers::IndexOf(const std::string& name) const {
  const auto found = std::ranges::find(names_, name);
  return found == names_.end() ? -1 : int(found - names_.begin());
}

void Renderer::SetSortingLayer(const std::string& name) {
  const int index = SortingLayers::Current().IndexOf(name);
  if (index < 0) return;
  layer_ = name;
  layerIndex_ = index;
  RenderQueue::Current().SortAgain();
}

void Renderer::SetSortingOrder(int order) {
  if (order == order_) return;
  order_ = order;
  RenderQueue::Current().SortAgain();
}

void Renderer::OnEnabled() {
  queue_ = RenderQueue::Current();
  queue_->Add(*this);
}

void Renderer::OnDisabled() {
  if (queue_) queue_->Remove(*this);
}

}  // namespace Engine
