#include "Painting/SpareTiles.h"

namespace Engine {

Shared<Texture> SpareTiles::Take(int width, int height) {
  const bool isSmall = width * height < Size * Size / 2;
  if (isSmall || tiles_.empty()) return MakeShared<Texture>(width, height);
  Shared<Texture> tile = std::move(tiles_.back());
  tiles_.pop_back();
  return tile;
}

void SpareTiles::Return(Shared<Texture> tile) {
  if (tile->Width() == Size && tile->Height() == Size) tiles_.push_back(std::move(tile));
}

void SpareTiles::Approach(std::size_t count) {
  if (tiles_.size() > count) tiles_.pop_back();
  if (tiles_.size() >= count) return;
  tiles_.push_back(MakeShared<Texture>(Size, Size));
  tiles_.back()->Write(Image(Size, Size));  // many drivers get the memory only now
}

}  // namespace Engine
