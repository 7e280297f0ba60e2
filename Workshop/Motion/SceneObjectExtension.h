#pragma once
#include "Graphics/SpriteRenderer.h"
#include "Skeleton/SkeletonAnimation.h"
#include "Skeleton/SkeletonGraphic.h"
#include "Toolkit/Screen/ScreenUtils.h"
#include "UI/Image.h"

// Setters for objects that needn't have what is set. "Recursively" means what is below them, too.
namespace Workshop::SceneObjectExtension {

using namespace Engine;

template <class Part, class Change>
void ForEach(const SceneObject& obj, bool recursively, Change change) {
  for (Part* part : obj.GetComponentsInChildren<Part>())
    if (recursively || &part->Object() == &obj) change(*part);
}

template <class Part>
void SetColorOf(const SceneObject& obj, Color color, bool recursively) {
  ForEach<Part>(obj, recursively, [color](Part& part) { part.SetColor(color); });
}
inline void SetImageColor(const SceneObject& obj, Color color, bool recursively) {
  SetColorOf<UI::Image>(obj, color, recursively);
}
inline void SetSpriteRendererColor(const SceneObject& obj, Color color, bool recursively) {
  SetColorOf<SpriteRenderer>(obj, color, recursively);
}
inline void SetSkeletonGraphicColor(const SceneObject& obj, Color color, bool recursively) {
  SetColorOf<UI::SkeletonGraphic>(obj, color, recursively);
}
inline void SetColor(const SceneObject& obj, Color color, bool recursively) {
  SetImageColor(obj, color, recursively);
  SetSpriteRendererColor(obj, color, recursively);
  SetSkeletonGraphicColor(obj, color, recursively);
}

template <class Part>
void SetOpacityOf(const SceneObject& obj, float opacity, bool recursively) {
  ForEach<Part>(obj, recursively, [opacity](Part& part) { part.SetAlpha(opacity); });
}
inline void SetImageOpacity(const SceneObject& obj, float opacity, bool recursively) {
  SetOpacityOf<UI::Image>(obj, opacity, recursively);
}
inline void SetSpriteRendererOpacity(const SceneObject& obj, float opacity, bool recursively) {
  SetOpacityOf<SpriteRenderer>(obj, opacity, recursively);
}
inline void SetSkeletonGraphicOpacity(const SceneObject& obj, float opacity, bool recursively) {
  SetOpacityOf<UI::SkeletonGraphic>(obj, opacity, recursively);
}
inline void SetCharacterRigOpacity(const SceneObject& obj, float opacity, bool recursively) {
  ForEach<SkeletonAnimation>(obj, recursively,
                             [opacity](SkeletonAnimation& rig) { rig.GetSkeleton().color.a = opacity; });
}
inline void SetOpacity(const SceneObject& obj, float opacity, bool recursively) {
  SetImageOpacity(obj, opacity, recursively);
  SetSpriteRendererOpacity(obj, opacity, recursively);
  SetSkeletonGraphicOpacity(obj, opacity, recursively);
  SetCharacterRigOpacity(obj, opacity, recursively);
}

inline bool IsSortingLayerValid(const std::string& layerName) {
  return SortingLayers::Current().IndexOf(layerName) >= 0;
}
inline void SetSortingLayer(const SceneObject& obj, const std::string& layerName, bool recursively = false) {
  ForEach<Renderer>(obj, recursively, [&](Renderer& renderer) { renderer.SetSortingLayer(layerName); });
}
inline void SetOrderInLayer(const SceneObject& obj, int zOrder, bool recursively) {
  ForEach<Renderer>(obj, recursively, [&](Renderer& renderer) { renderer.SetSortingOrder(zOrder); });
}
inline void SetSortingLayerAndOrderInLayer(const SceneObject& obj, const std::string& layerName, int zOrder,
                                           bool recursively) {
  SetSortingLayer(obj, layerName, recursively);
  SetOrderInLayer(obj, zOrder, recursively);
}

inline float GetScaleX2D(const SceneObject& obj) { return obj.Place().LocalScale().x; }
inline float GetScaleY2D(const SceneObject& obj) { return obj.Place().LocalScale().y; }
inline void SetScale2D(SceneObject& obj, float scaleX, float scaleY) {
  obj.Place().SetLocalScale({scaleX, scaleY});
}
inline void SetScale2D(SceneObject& obj, float scale) { SetScale2D(obj, scale, scale); }
inline void SetScaleX2D(SceneObject& obj, float scale) { SetScale2D(obj, scale, GetScaleY2D(obj)); }
inline void SetScaleY2D(SceneObject& obj, float scale) { SetScale2D(obj, GetScaleX2D(obj), scale); }

inline void SetRotation2D(SceneObject& obj, float rotation) { obj.Place().SetRotation(rotation); }
inline float GetRotation2D(const SceneObject& obj) {  // from 0 to 360
  const float rotation = std::fmod(obj.Place().Rotation(), 360.0f);
  return rotation < 0 ? rotation + 360 : rotation;
}

inline Vec2 GetSize2D(const SceneObject& obj) {
  const auto* box = obj.GetComponent<UI::RectTransform>();
  return box ? box->SizeDelta() : Vec2{};
}
inline float GetWidth2D(const SceneObject& obj) { return GetSize2D(obj).x; }
inline float GetHeight2D(const SceneObject& obj) { return GetSize2D(obj).y; }
inline void SetSize2D(const SceneObject& obj, float width, float height) {
  if (auto* box = obj.GetComponent<UI::RectTransform>()) box->SizeDelta({width, height});
}
inline void SetWidth2D(const SceneObject& obj, float width) { SetSize2D(obj, width, GetHeight2D(obj)); }
inline void SetHeight2D(const SceneObject& obj, float height) { SetSize2D(obj, GetWidth2D(obj), height); }

inline SpriteRenderer* GetSpriteRenderer(const SceneObject& obj) {
  return obj.GetComponent<SpriteRenderer>();
}

// Counted from the screen's lower left corner, for a camera at the origin.
inline void SetToWorldPosition(SceneObject& obj, Vec3 position) {
  const Vec2 half = Toolkit::ScreenUtils::ScreenSize() / 2;
  obj.Place().SetPosition(Vec3(position.XY() - half, position.z));
}
inline void SetToWorldPosition(SceneObject& obj, float x, float y) {
  SetToWorldPosition(obj, Vec3({x, y}, obj.Place().Position().z));
}
inline void SetToWorldPosition(SceneObject& obj, Vec2 position) {
  SetToWorldPosition(obj, position.x, position.y);
}

}  // namespace Workshop::SceneObjectExtension
