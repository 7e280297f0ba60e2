#include "App/Tools/Shelf/LayeredPicture.h"

#include "UI/Mask.h"

namespace App::Tools {

void FillLayer::Show(Color color, const Shared<Sprite>& sprite) const {
  pattern->SetSprite(sprite);
  pattern->SetColor(sprite ? color : White);
  pattern->Object().SetActive(bool(sprite));
  mask->SetColor(sprite ? White : color);
  mask->Object().Get<UI::Mask>().SetEnabled(bool(sprite));
}

void FillLayer::SetTileScale(float pixelsPerUnit) const { pattern->Tiled(pixelsPerUnit); }

void StrokeLayer::Show(const DippedTool& tool) const {
  const bool isReadyMade = bool(tool.readyStroke);
  if (preColored) preColored->Object().SetActive(isReadyMade);
  tinted->Object().SetActive(!isReadyMade);
  tinted->SetColor(tool.stroke);
}

}  // namespace App::Tools
