#include "App/Tools/Shelf/ColorPaletteView.h"

#include "App/Tools/Shine/PaletteUtils.h"
#include "Async/Waits.h"
#include "Core/Finally.h"

namespace App::Tools {

void ColorPaletteView::Setup(const ToolDataset& tool, bool isSelected) {
  SetSelected(isSelected);
  SetColorData(tool);
  ColorButton->Clicked.Remove(*this, &ColorPaletteView::HandlePress);
  ColorButton->Clicked.Add(*this, &ColorPaletteView::HandlePress);
}

void ColorPaletteView::SetSelected(bool isSelected) {
  if (SelectionObject) SelectionObject->SetActive(isSelected);
}

void ColorPaletteView::SetColorData(const ToolDataset& tool) {
  stroke.Show(tool);
  fill.Show(tool.FillColor, tool.PatternSprite);
  fill.SetTileScale(TileScaleFor(tool));
  PaletteUtils::SetAlpha(*GlareImage, float(tool.GlareTransparency) / 100);
}

float ColorPaletteView::TileScaleFor(const ToolDataset& tool) const {
  if (tool.StrokeSprite) return patternTileScale;
  return IsShine(tool.CurrentToolType) ? shineTileScale : defaultTileScale;
}

Task<> ColorPaletteView::Press() {
  if (isLocked_) co_return;
  isLocked_ = true;
  const Finally unlock([this] { isLocked_ = false; });
  Selected();
  co_await Delay(PressLock, Lifetime());
}

ColorPaletteView& AddColorPaletteView(UI::Parent parent, const std::string& name, float size) {
  UI::TouchArea& ground = UI::AddTouchArea(parent, name).Size(size, size);
  auto& view = ground.Object().AddComponent<ColorPaletteView>();
  auto& button = ground.Object().AddComponent<UI::Button>();
  button.PressedScale(0.88f);
  view.ColorButton = button;

  const float drop = size * 0.86f;
  const auto addLayer = [&](UI::Parent on, const char* part, const char* sprite, float share) -> UI::Image& {
    return UI::AddImage(on, part, sprite).Untouchable().Size(drop * share, drop * share);
  };
  view.SelectionObject = addLayer(ground, "Selected", "Tools/SwatchSelected", 1.26f).Object();
  view.SelectionObject->SetActive(false);
  addLayer(ground, "Shadow", "Tools/SwatchShadow", 1);
  view.fill.mask = addLayer(ground, "Fill", "Tools/SwatchFill", 1);
  view.fill.mask->Object().AddComponent<UI::Mask>().shape = UI::SpriteNamed("Tools/SwatchFill");
  view.fill.pattern = addLayer(*view.fill.mask, "Pattern", "", 1);
  view.stroke.tinted = addLayer(ground, "Stroke", "Tools/SwatchRing", 1);
  view.stroke.preColored = addLayer(ground, "ReadyStroke", "Tools/SwatchRingRainbow", 1);
  view.GlareImage = addLayer(ground, "Glare", "Tools/SwatchGlare", 1);
  return view;
}

}  // namespace App::Tools
