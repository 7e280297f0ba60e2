#include "App/Painting/Canvas/AndroidCanvasTextureSizeProvider.h"

#include "Storage/Preferences.h"

namespace App::Painting {

using Engine::Preferences;

// Reaches the disk by itself within a second: waiting for it here would hold up a frame.
void AndroidCanvasTextureSizeProvider::SaveSize(CanvasSize size) {
  Preferences::Current().SetInt(WidthKey(), size.width);
  Preferences::Current().SetInt(HeightKey(), size.height);
}

std::optional<CanvasSize> AndroidCanvasTextureSizeProvider::TryLoadSize() const {
  const CanvasSize size{Preferences::Current().GetInt(WidthKey()),
                        Preferences::Current().GetInt(HeightKey())};
  if (size.width <= 0 || size.height <= 0) return std::nullopt;  // a canvas without surfaces was saved
  return size;
}

}  // namespace App::Painting
