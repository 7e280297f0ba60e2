#pragma once
#include <string>

#include "Graphics/Sprite.h"

namespace App::PageDrawing {

// What menus hand over to the character drawing mode.
class DrawingContentService : public Engine::Tracked {
 public:
  std::string CurrentLevel;
  std::string PreviousScene;                   // where leaving leads to
  Engine::Shared<Engine::Sprite> AnimationBg;  // behind the finished character
};

}  // namespace App::PageDrawing
