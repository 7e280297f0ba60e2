#pragma once
#include <algorithm>

#include "Input/Input.h"
#include "Skeleton/SkeletonAnimation.h"
#include "Toolkit/Screen/ScreenUtils.h"
#include "Workshop/Motion/ActionsUtils.h"

// Short forms for scene code.
namespace Workshop {

using namespace Engine;

namespace TransformExtension {

// A drag: what the first call answers when the finger lands keeps the object there under it.
inline Vec2 GetTouchDeltaPosition(const SceneObject& object, Vec2 touched) {
  return object.Place().Position().XY() - Camera::Main()->ToWorld(touched);
}
inline void MoveToPosition(SceneObject& object, Vec2 touched, Vec2 delta) {
  object.Place().SetPosition(Vec3(Camera::Main()->ToWorld(touched) + delta, 0));
}

// There and back; adds up with other turns.
inline Tween DoShake(SceneObject& object, float rotation = 10, float duration = 0.15f) {
  Sequence shake(object);
  shake.Append(RotateBy(object, -rotation, duration).Ease(Ease::Linear));
  shake.Append(RotateBy(object, 2 * rotation, 2 * duration).Ease(Ease::Linear));
  shake.Append(RotateBy(object, -rotation, duration).Ease(Ease::Linear));
  return shake;
}

}  // namespace TransformExtension

namespace SkeletonAnimationExtension {

// One after the other; only the last one may go on for ever.
inline void AnimateSpine(SkeletonPlayer& spine, const std::vector<std::string>& names, int track, bool loop) {
  for (std::size_t i = 0; i < names.size(); ++i) {
    const bool loops = loop && i + 1 == names.size();
    i == 0 ? spine.State().SetAnimation(track, names[i], loops)
           : spine.State().AddAnimation(track, names[i], loops);
  }
}

}  // namespace SkeletonAnimationExtension

namespace MultiTouchManager {
inline void EnableMultiTouches(bool enabled) { Input::Current().SetMultiTouch(enabled); }
}  // namespace MultiTouchManager

namespace SceneObjectExtension {

// All such parts of the object, and with "recursively" of what is below it.
template <class Part, class Change>
void ForEach(const SceneObject& object, bool recursively, Change change) {
  for (Part* part : object.GetComponentsInChildren<Part>())
    if (recursively || &part->Object() == &object) change(*part);
}

inline void SetColor(const SceneObject& object, Color color, bool recursively) {
  const auto change = [color](auto& part) { part.SetColor(color); };
  ForEach<UI::Graphic>(object, recursively, change);
  ForEach<SpriteRenderer>(object, recursively, change);
}
inline void SetOpacity(const SceneObject& object, float opacity, bool recursively) {
  const auto change = [opacity](auto& part) { part.SetAlpha(opacity); };
  ForEach<UI::Graphic>(object, recursively, change);
  ForEach<SpriteRenderer>(object, recursively, change);
}

inline bool IsSortingLayerValid(const std::string& name) {
  return SortingLayers::Current().IndexOf(name) >= 0;
}
inline void SetSortingLayer(const SceneObject& object, const std::string& name, bool recursively = false) {
  ForEach<Renderer>(object, recursively, [&](Renderer& renderer) { renderer.SetSortingLayer(name); });
}
inline void SetOrderInLayer(const SceneObject& object, int order, bool recursively) {
  ForEach<Renderer>(object, recursively, [&](Renderer& renderer) { renderer.SetSortingOrder(order); });
}

}  // namespace SceneObjectExtension

namespace AnimationDuration {

// A second for most of the screen's shorter side.
inline float GetDefault(Vec2 from, Vec2 to) {
  return std::clamp((to - from).Length() / Toolkit::ScreenUtils::ConstantValue(0.8f), 0.3f, 1.8f);
}

}  // namespace AnimationDuration

}  // namespace Workshop
