#include "UI/Canvas.h"

#include "Graphics/Screen.h"
#include "UI/Canvases.h"

namespace Engine::UI {

float CanvasScaler::Factor(Vec2 screen) const {
  const Vec2 ratio{screen.x / reference.x, screen.y / reference.y};
  if (match <= 0) return ratio.x;
  if (match >= 1) return ratio.y;
  return std::exp2(Lerp(std::log2(ratio.x), std::log2(ratio.y), match));
}

Canvas& Canvas::Order(int order) {
  order_ = order;
  hasOrder_ = true;
  auto* renderer = Object().GetComponent<CanvasRenderer>();
  if (!renderer && IsActive() && GetCamera()) renderer = &Object().AddComponent<CanvasRenderer>();
  if (renderer) renderer->SetSortingOrder(order);
  return *this;
}

Canvas& Canvas::Reference(Vec2 resolution, float match) {
  scaler = {resolution, match};
  Fit();
  return *this;
}

Canvas& Canvas::In(Camera& camera, int order, const std::string& sortingLayer) {
  camera_ = camera;
  auto* renderer = Object().GetComponent<CanvasRenderer>();
  if (!renderer) renderer = &Object().AddComponent<CanvasRenderer>();
  renderer->SetSortingLayer(sortingLayer);
  Fit();
  return Order(order);
}

const Canvas* CanvasOf(const SceneObject& object) { return object.GetComponentInParents<Canvas>(); }

const Canvas* Canvas::Outer() const { return Object().Parent() ? CanvasOf(*Object().Parent()) : nullptr; }

const Canvas& Canvas::Root() const {
  const Canvas* outer = Outer();
  return outer ? outer->Root() : *this;
}

Vec2 Canvas::ToScreen(Vec2 world) const {
  const Camera* camera = GetCamera();
  return camera ? camera->ToScreen(world) : world;
}

Vec2 Canvas::ToWorld(Vec2 screen) const {
  const Camera* camera = GetCamera();
  return camera ? camera->ToWorld(screen) : screen;
}

Rect Canvas::PixelRect() const {
  const Rect world = Box().WorldBounds();
  return Rect::FromCorners(ToScreen(world.Min()), ToScreen(world.Max()));
}

float Canvas::PixelsPerUnit() const {
  const Camera* camera = GetCamera();
  return Root().scaler.Factor(camera ? camera->PixelSize() : Screen::Current().Size());
}

void Canvas::Fit() {
  if (!IsRoot()) return;
  const Camera* camera = camera_.Get();
  const Vec2 pixels = camera ? camera->PixelSize() : Screen::Current().Size();
  const float factor = scaler.Factor(pixels);
  const float worldPerPixel = camera ? 2 * camera->size / pixels.y : 1;
  Place().SetPosition(ToWorld(pixels / 2));
  Place().SetLocalScale(factor * worldPerPixel);
  Box().SizeDelta(pixels / factor);
}

void Canvas::OnCreated() {
  if (GetCamera() && hasOrder_ && !Object().GetComponent<CanvasRenderer>())
    Object().AddComponent<CanvasRenderer>().SetSortingOrder(order_);
  Fit();
}

void Canvas::OnEnabled() {
  Raycaster::OnEnabled();
  Box().canvas_ = this;
  Canvases::Current().Add(*this);
}

void Canvas::OnDisabled() {
  Raycaster::OnDisabled();
  Canvases::Current().Remove(*this);
  if (auto* rect = Object().GetComponent<RectTransform>()) rect->canvas_ = nullptr;
}

}  // namespace Engine::UI
