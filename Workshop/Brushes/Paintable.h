#pragma once
#include "Graphics/Camera.h"
#include "Painting/PaintableTexture.h"

namespace Workshop {

// A tile of a canvas that is put together from many small ones, which are quick to keep for undo.
class Paintable : public Engine::Component {
 public:
  static int TilesAcross();  // and down
  // Position: which tile it is, from the top left.
  void Initialize(Engine::Vec2 position, const Engine::Camera& camera,
                  Engine::Shared<Engine::Texture> texture);
  void ActivePaintable(bool isActive) { _sprite->SetEnabled(isActive); }
  void Undo();
  void Clear();

 private:
  Engine::Ref<Engine::PaintableTexture> _texture;
  Engine::Ref<Engine::PaintableSprite> _sprite;
};

}  // namespace Workshop
