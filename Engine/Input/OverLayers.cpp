#include "Input/OverLayers.h"

#include <algorithm>

#include "Input/EventSystem.h"
#include "Scene/Layers.h"
#include "Scene/SceneObject.h"

namespace Engine {

bool IsOverLayers(Vec2 screenPosition, unsigned layers) {
  const EventSystem* events = EventSystem::Current();
  std::vector<RaycastHit> hits;
  if (events) events->RaycastAll(screenPosition, hits);
  return std::ranges::any_of(hits, [layers](const RaycastHit& hit) {
    return hit.object && Layer::MaskOf(hit.object->Layer()) & layers;
  });
}

}  // namespace Engine
