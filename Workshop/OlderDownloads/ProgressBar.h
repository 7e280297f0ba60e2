#pragma once
#include "Scene/SceneObject.h"
#include "UI/CanvasGroup.h"
#include "UI/Image.h"

namespace Workshop {

// Shows how far a download is: an object whose child "progress" is filled. It can't be seen before its first
// share.
class ProgressBar {
 public:
  void Create(Engine::SceneObject& parent, const Engine::SceneObject::Builder& look, float scale = 1);

  void Show(float share) const;
  Engine::Ref<Engine::UI::Image> Filled() const { return _filled; }

 private:
  Engine::Ref<Engine::UI::CanvasGroup> _group;
  Engine::Ref<Engine::UI::Image> _filled;
};

}  // namespace Workshop
