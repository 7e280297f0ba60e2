#include "App/Modes/ColorByNumber/Game/Picture/ColoringObjectGenerator.h"

namespace App::ColorByNumber {

Task<> ColoringObjectGenerator::LoadColoringObject(SceneObject& parent, CancellationToken token) {
  const auto picture = co_await _contentService.Data().Template().Instantiate(parent, token);
  _coloringObject = picture->Get<ColoringObject>();
  co_await _coloringObject->LoadImagesAsync(token);
}

void ColoringObjectGenerator::Dispose() {
  if (_coloringObject) _contentService.Data().Template().Release(_coloringObject->Object());
}

}  // namespace App::ColorByNumber
