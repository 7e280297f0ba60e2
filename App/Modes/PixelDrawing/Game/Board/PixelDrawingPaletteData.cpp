#include "App/Modes/PixelDrawing/Game/Board/PixelDrawingPaletteData.h"

#include "Core/Failure.h"
#include "UI/Image.h"

namespace App::PixelDrawing {

Color SignOnWhite(Color color) { return Lerp(Black, color, 0.55f); }

Color SignOnButton(Color button) {
  constexpr float Bright = 0.6f;
  const float brightness = 0.3f * button.r + 0.6f * button.g + 0.1f * button.b;
  return brightness > Bright ? SignOnWhite(button) : White;
}

PixelDrawingPaletteData::PixelDrawingPaletteData() {
  for (const std::string name :
       {"Star", "Heart", "Circle", "Triangle", "Square", "Moon", "Flower", "Drop", "Cross", "Bolt"})
    images.push_back({UI::SpriteNamed("Signs/" + name), UI::SpriteNamed("Signs/" + name + "Filled")});
}

const PixelDrawingPaletteImage& PixelDrawingPaletteData::GetPaletteImage(int index) const {
  const int last = int(images.size()) - 1;
  if (index < 0 || index > last)
    throw Failure("The index must be in the range 0 to " + std::to_string(last) + ", but " +
                  std::to_string(index) + " is returned.");
  return images[std::size_t(index)];
}

std::vector<PixelDrawingPaletteImage> PixelDrawingPaletteData::Draw(std::size_t count, Random& random) const {
  std::vector<int> left;
  for (int i = 0; i < int(images.size()); ++i) left.push_back(i);
  std::vector<PixelDrawingPaletteImage> drawn;
  while (drawn.size() < count) {
    const int chosen = random.Range(0, int(left.size()));
    drawn.push_back(GetPaletteImage(left.empty() ? int(images.size()) : left[std::size_t(chosen)]));
    left.erase(left.begin() + chosen);
  }
  return drawn;
}

}  // namespace App::PixelDrawing
