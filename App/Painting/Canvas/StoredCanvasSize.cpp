#include "App/Painting/Canvas/StoredCanvasSize.h"

#include "Storage/Preferences.h"

namespace App::Painting {

using Engine::Preferences;

namespace {

// Others come from a canvas without surfaces or a damaged store.
bool IsPossible(int side) { return side >= 64 && side <= 4096; }

}  // namespace

// Reaches the disk by itself within a second: waiting for it here would hold up a frame.
void StoredCanvasSize::SaveSize(CanvasSize size) {
  Preferences::Current().SetInt(WidthKey(), size.width);
  Preferences::Current().SetInt(HeightKey(), size.height);
}

std::optional<CanvasSize> StoredCanvasSize::TryLoadSize() const {
  const CanvasSize size{Preferences::Current().GetInt(WidthKey()),
                        Preferences::Current().GetInt(HeightKey())};
  if (!IsPossible(size.width) || !IsPossible(size.height)) return std::nullopt;
  return size;
}

}  // namespace App::Painting
