#include "App/Tools/Shelf/ColorPaletteView.h"

#include "App/Tools/Shine/PaletteUtils.h"
#include "Async/Waits.h"
#include "Core/Finally.h"

namespace App::Tools {
namespace {

void BuildColorPaletteView(SceneObject& object, float size) {
  object.AddComponent<UI::TouchArea>().Size(size, size);
  auto& view = object.AddComponent<ColorPaletteView>();
  view.colorButton = object.AddComponent<UI::Button>().PressedScale(0.88f);
  const float drop = size * 0.86f;
  const auto addLayer = [&](UI::Parent on, const char* part, const char* sprite,
                            float share = 1) -> UI::Image& {
    return UI::AddImage(on, part, sprite).Untouchable().Size(drop * share, drop * share);
  };
  view.selectionObject = addLayer(object, "Selected", "Tools/SwatchSelected", 1.26f).Object();
  view.selectionObject->SetActive(false);
  addLayer(object, "Shadow", "Tools/SwatchShadow");
  view.fill.mask = addLayer(object, "Fill", "Tools/SwatchFill");
  view.fill.mask->Object().AddComponent<UI::Mask>().shape = view.fill.mask->GetSprite();
  view.fill.pattern = addLayer(*view.fill.mask, "Pattern", "");
  view.stroke.tinted = addLayer(object, "Stroke", "Tools/SwatchRing");
  view.stroke.preColored = addLayer(object, "ReadyStroke", "Tools/SwatchRingRainbow");
  view.glareImage = addLayer(object, "Glare", "Tools/SwatchGlare");
}

}  // namespace

void ColorPaletteView::Setup(const DippedTool& tool, bool isSelected) {
  SetSelected(isSelected);
  SetColorData(tool);
  colorButton->clicked.Remove(*this, &ColorPaletteView::HandlePress);
  colorButton->clicked.Add(*this, &ColorPaletteView::HandlePress);
}

void ColorPaletteView::SetSelected(bool isSelected) {
  if (selectionObject) selectionObject->SetActive(isSelected);
}

void ColorPaletteView::SetColorData(const DippedTool& tool) {
  stroke.Show(tool);
  fill.Show(tool.fill, tool.pattern);
  fill.SetTileScale(TileScaleFor(tool));
  PaletteUtils::SetAlpha(*glareImage, float(tool.glare) / 100);
}

float ColorPaletteView::TileScaleFor(const DippedTool& tool) const {
  if (tool.readyStroke) return patternTileScale;
  return IsShine(tool.type) ? shineTileScale : defaultTileScale;
}

Task<> ColorPaletteView::Press() {
  if (_isLocked) co_return;
  _isLocked = true;
  const Finally unlock([this] { _isLocked = false; });
  selected();
  co_await Delay(PressLock, Lifetime());
}

ColorPaletteView& AddColorPaletteView(UI::Parent parent, const std::string& name, float size) {
  return parent.object.AddChild(name, [size](SceneObject& object) { BuildColorPaletteView(object, size); })
      .Get<ColorPaletteView>();
}

}  // namespace App::Tools
