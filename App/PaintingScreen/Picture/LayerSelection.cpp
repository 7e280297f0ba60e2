#include "App/PaintingScreen/Picture/LayerSelection.h"

#include "Graphics/SpriteRenderer.h"

namespace App::PaintingScreen {
namespace {

struct Flag {
  bool isSet = false;
};

}  // namespace

bool& LayerSelection::IsDrawing() { return OfRun<Flag>().isSet; }

void LayerSelection::UpdateMask(const SceneObject& raycastObject) {
  const auto* layer = raycastObject.GetComponent<SpriteRenderer>();
  if (!layer || !layer->GetSprite()) return;
  mask->texture = layer->GetSprite()->GetTexture();
  mask->Place().SetPosition(raycastObject.Place().Position());
  if (autoCorrectScale) mask->Place().SetLocalScale(mask->texture->Size() / 100);
}

void LayerSelection::OnPointerDown(PointerEvent& event) {
  IsDrawing() = true;
  if (const SceneObject* layer = event.CurrentObject()) UpdateMask(*layer);
}

void LayerSelection::OnDisabled() {
  IsDrawing() = false;
  if (mask) mask->texture = nullptr;
}

}  // namespace App::PaintingScreen
