#pragma once
#include <optional>

#include "App/Painting/Canvas/IGameKeyProvider.h"

namespace App::Painting {

struct CanvasSize {
  int width = 0, height = 0;  // pixels
  bool operator==(const CanvasSize&) const = default;
};

// The canvas size of the mode's last save.
class AndroidCanvasTextureSizeProvider {
 public:
  explicit AndroidCanvasTextureSizeProvider(IGameKeyProvider& gameKeyProvider)
      : _gameKeyProvider(gameKeyProvider) {}

  void SaveSize(CanvasSize size);
  std::optional<CanvasSize> TryLoadSize() const;

 private:
  std::string WidthKey() const { return _gameKeyProvider.GameKey() + "_texture_width"; }
  std::string HeightKey() const { return _gameKeyProvider.GameKey() + "_texture_height"; }

  IGameKeyProvider& _gameKeyProvider;
};

}  // namespace App::Painting
