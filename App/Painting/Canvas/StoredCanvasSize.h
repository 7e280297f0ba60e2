#pragma once
#include <optional>
#include <string>

namespace App::Painting {

struct CanvasSize {
  int width = 0, height = 0;  // pixels
  bool operator==(const CanvasSize&) const = default;
};

// The canvas size of the mode's last save.
class StoredCanvasSize {
 public:
  explicit StoredCanvasSize(std::string modeKey) : _modeKey(std::move(modeKey)) {}

  void SaveSize(CanvasSize size);
  std::optional<CanvasSize> TryLoadSize() const;

 private:
  std::string WidthKey() const { return _modeKey + "_texture_width"; }
  std::string HeightKey() const { return _modeKey + "_texture_height"; }

  std::string _modeKey;
};

}  // namespace App::Painting
