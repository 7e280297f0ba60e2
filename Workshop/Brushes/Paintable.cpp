#include "Workshop/Brushes/Paintable.h"

#include "Device/Device.h"
#include "Graphics/Screen.h"
#include "Painting/PaintingState.h"

namespace Workshop {

using namespace Engine;

namespace {

constexpr int LittleMemoryMegabytes = 1500;
constexpr int UndoLimit = 10;
constexpr float SquareAspect = 1.25f;        // narrower screens need tiles that overlap a little
constexpr Vec2 SquareOverlap{0.05f, 0.01f};  // units

Vec2 TileSize(const Camera& camera, int tiles) {
  const float height = 2 * camera.size / float(tiles);
  const Vec2 size{Screen::Current().Aspect() * height, height};
  return camera.Aspect() < SquareAspect ? size + SquareOverlap : size;
}

}  // namespace

int Paintable::TilesAcross() {
  return Device::Current().facts.memoryMegabytes < LittleMemoryMegabytes ? 3 : 8;
}

void Paintable::Initialize(Vec2 position, const Camera& camera, Shared<Texture> texture) {
  const int tiles = TilesAcross();
  const Vec2 size = TileSize(camera, tiles);
  const Vec2 fromMiddle = position - Vec2{1, 1} * (float(tiles - 1) * 0.5f);
  Place().SetLocalScale(size);
  Place().SetLocalPosition(Vec2{fromMiddle.x * size.x, -fromMiddle.y * size.y});

  const SpriteOptions oneUnit{.pixelsPerUnit = float(texture->Height())};
  Object().AddComponent<SpriteRenderer>().SetSprite(MakeShared<Sprite>(texture, oneUnit));
  _sprite = Object().AddComponent<PaintableSprite>();
  _texture = Object().AddComponent<PaintableTexture>();
  _texture->undoLimit = UndoLimit;
  _texture->SetSize(Screen::Current().Width() / tiles, Screen::Current().Height() / tiles);
  _texture->CurrentTexture()->SetFilter(Filter::Nearest);
}

void Paintable::Undo() { PaintingState::Current().Undo(); }
void Paintable::Clear() { PaintingState::Current().ClearStates(*_texture); }

}  // namespace Workshop
