#pragma once
#include <functional>
#include <map>
#include <string>

#include "Graphics/Sprite.h"

namespace Engine::UI {

// Where the interface gets its pictures by name: "UI/ButtonBack". By itself it reads Packed/Sprites; the
// assets put their own store in its place.
class SpriteSource {
 public:
  SpriteSource();
  static SpriteSource& Current();

  std::function<Shared<Sprite>(const std::string& name)> find;  // none for a name that isn't there

 private:
  std::map<std::string, Shared<Sprite>> own_;
};

// A missing one is logged, once it is asked for, and is none.
Shared<Sprite> SpriteNamed(const std::string& name);

}  // namespace Engine::UI
