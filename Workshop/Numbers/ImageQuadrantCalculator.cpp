#include "Workshop/Numbers/ImageQuadrantCalculator.h"

#include "Core/Log.h"
#include "Graphics/Camera.h"
#include "Motion/ObjectTweens.h"

namespace Workshop::Numbers {

void ImageQuadrantCalculator::OnStart() {
  if (!spriteRenderer->GetSprite()) return Log::Error("The quarters have no picture");
  _initialSpritePosition = spriteRenderer->Place().Position().XY();
  _initialOrthographicSize = Camera::Main()->size;
  MoveToNextQuadrant();
}

void ImageQuadrantCalculator::MoveToNextQuadrant() {
  constexpr Vec2 Corners[] = {{-1, 1}, {1, 1}, {1, -1}, {-1, -1}};
  _currentQuadrantIndex = (_currentQuadrantIndex + 1) % 5;
  if (_currentQuadrantIndex == 4) return Zoom(_initialSpritePosition, _initialOrthographicSize);
  const Vec2 extents = spriteRenderer->Bounds().Size() / 2;
  Zoom(_initialSpritePosition - Corners[_currentQuadrantIndex] * extents / 2, extents.y / (2 * framePadding));
}

void ImageQuadrantCalculator::Zoom(Vec2 position, float size) {
  Camera* camera = Camera::Main();
  if (!camera) return;
  KillTweens(spriteRenderer->Object());
  KillTweens(*camera);
  MoveTo(spriteRenderer->Object(), position, moveDuration).Ease(Ease::OutCubic);
  AnimateBetween(
      *camera, [camera](float value) { camera->size = value; }, camera->size, size, moveDuration)
      .Ease(Ease::OutCubic);
}

void BuildQuarters(SceneObject& scene, UI::Canvas& canvas) {
  auto& picture = scene.AddChild("Picture").AddComponent<SpriteRenderer>();
  picture.SetSprite(UI::SpriteNamed("Worlds/Animals/icon"));
  picture.Place().SetLocalScale(7 / picture.Size().y);
  auto& self = canvas.Object().AddComponent<ImageQuadrantCalculator>();
  self.spriteRenderer = picture;
  AddTextButton(canvas, "Next", "Next quarter")
      .Dock(UI::Bottom)
      .At(0, 30)
      .OnClick(self, &ImageQuadrantCalculator::MoveToNextQuadrant);
}

}  // namespace Workshop::Numbers
