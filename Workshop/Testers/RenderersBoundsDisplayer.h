#pragma once
#include "Graphics/SpriteRenderer.h"

namespace Workshop {

using namespace Engine;

// A red frame around all that is seen of something.
class RenderersBoundsDisplayer : public Component {
 public:
  Required<SceneObject> target{*this, "target"};

  void OnCreated() override;
  void OnLateUpdate() override;

 private:
  std::vector<Ref<SpriteRenderer>> _sides;
};

// Around the open character; away again when it is there.
void ToggleCharacterBounds();

}  // namespace Workshop
