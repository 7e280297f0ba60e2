#pragma once
#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"
#include "App/Modes/ColorByNumber/Game/Picture/ColoringObject.h"

namespace App::ColorByNumber {

// The picture that the child chose, while the game is open.
class ColoringObjectGenerator : public Tracked, public IDisposable {
 public:
  explicit ColoringObjectGenerator(const ColorByNumberContentService& contentService)
      : _contentService(contentService) {}

  Task<> LoadColoringObject(SceneObject& parent, CancellationToken token);
  std::string FileName() const { return _contentService.FileName(); }
  ColoringObject& Picture() const { return *_coloringObject; }
  void Dispose() override;

 private:
  const ColorByNumberContentService& _contentService;
  Ref<ColoringObject> _coloringObject;
};

}  // namespace App::ColorByNumber
