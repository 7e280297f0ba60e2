#include "Text/TextBlock.h"

#include <algorithm>

#include "Text/FontLibrary.h"
#include "Text/GlyphAtlas.h"

namespace Engine {
namespace {

bool ShapesDiffer(const TextStyle& a, const TextStyle& b) {
  return a.font != b.font || a.size != b.size || a.hasTags != b.hasTags || a.asStored != b.asStored;
}

}  // namespace

void TextBlock::SetText(std::string text) {
  if (text == text_) return;
  text_ = std::move(text);
  Forget(true);
}

void TextBlock::SetStyle(TextStyle style) {
  if (style == style_) return;
  const bool shapes = ShapesDiffer(style, style_);
  style_ = std::move(style);
  Forget(shapes);
}

void TextBlock::SetFont(std::string font) {
  TextStyle style = style_;
  style.font = std::move(font);
  SetStyle(std::move(style));
}

void TextBlock::SetColor(Color color) {
  TextStyle style = style_;
  style.color = color;
  SetStyle(std::move(style));
}

void TextBlock::SetBox(const Rect& box) {
  if (box == box_) return;
  box_ = box;
  Forget(false);
}

void TextBlock::Forget(bool shapes) {
  if (shapes) shaped_.reset();
  layout_.reset();
  quads_.reset();
  ++version_;
}

const ShapedText& TextBlock::Shaped() const {
  const int fonts = FontLibrary::Current().Version();
  if (shaped_ && fontsVersion_ == fonts) return *shaped_;
  shaped_ = ShapeText(text_, style_);
  fontsVersion_ = fonts;
  layout_.reset();
  return *shaped_;
}

const TextLayout& TextBlock::Layout() const {
  const ShapedText& shaped = Shaped();
  if (layout_) return *layout_;
  quads_.reset();
  layout_ = LayOut(shaped, style_, box_);
  return *layout_;
}

Vec2 TextBlock::NaturalSize() const { return Engine::NaturalSize(Shaped(), style_); }
float TextBlock::HeightAt(float width) const { return Engine::HeightAt(Shaped(), style_, width); }

const TextLink* TextBlock::LinkAt(Vec2 point) const {
  const auto& areas = Layout().linkAreas;
  const auto found =
      std::find_if(areas.begin(), areas.end(), [&](auto& link) { return link.area.Contains(point); });
  return found == areas.end() ? nullptr : &shaped_->text.links[found->link];
}

const std::vector<TextQuad>& TextBlock::Quads(float pixelsPerUnit) const {
  const TextLayout& layout = Layout();
  const int generation = GlyphAtlas::Current().Generation();
  if (quads_ && quadsPixelsPerUnit_ == pixelsPerUnit && quadsGeneration_ == generation) return *quads_;
  quads_ = MakeTextQuads(layout, style_, pixelsPerUnit);
  quadsPixelsPerUnit_ = pixelsPerUnit;
  quadsGeneration_ = generation;
  return *quads_;
}

}  // namespace Engine
