#include "Text/TextLines.h"

#include <algorithm>

#include "Text/FontLibrary.h"

namespace Engine {
namespace {

class Breaker {
 public:
  Breaker(const Font& font, float width) : font_(font), width_(width * 1.0001f) {}

  void Add(const ShapedParagraph& paragraph) {
    const auto& clusters = paragraph.clusters;
    std::size_t begin = 0, lastChance = 0;
    float width = 0;
    for (std::size_t i = 0; i < clusters.size(); ++i) {
      if (clusters[i].mayStartLine && i > begin) lastChance = i;
      width += clusters[i].advance;
      if (width <= width_ || clusters[i].isSpace || i == begin) continue;
      if (lastChance <= begin) result_.wordWasCut = true;
      const std::size_t next = lastChance > begin ? lastChance : i;
      AddLine(paragraph, begin, next);
      begin = next;
      width = 0;
      i = next - 1;
    }
    AddLine(paragraph, begin, clusters.size());
  }

  TextLines Take() { return std::move(result_); }

 private:
  void AddLine(const ShapedParagraph& paragraph, std::size_t begin, std::size_t end) {
    while (end > begin && paragraph.clusters[end - 1].isSpace) --end;
    TextLine line{&paragraph, begin, end};
    for (std::size_t i = begin; i < end; ++i) {
      line.width += paragraph.clusters[i].advance;
      Include(*paragraph.clusters[i].font, paragraph.clusters[i].scale, line);
    }
    if (begin == end) Include(font_, 1, line);
    if (line.width > width_) result_.wordWasCut = true;
    result_.width = std::max(result_.width, line.width);
    result_.lines.push_back(line);
  }

  static void Include(const Font& font, float scale, TextLine& line) {
    line.ascent = std::max(line.ascent, font.Ascent() * scale);
    line.descent = std::max(line.descent, font.Descent() * scale);
    line.gap = std::max(line.gap, font.LineGap() * scale);
  }

  const Font& font_;
  float width_;
  TextLines result_;
};

}  // namespace

float BaselineDistance(const TextLine& above, const TextLine& below, const TextStyle& style) {
  return (above.descent + above.gap + below.ascent) * style.lineSpacing;
}

TextLines BreakLines(const ShapedText& text, const TextStyle& style, float width) {
  Breaker breaker(*FontLibrary::Current().Chain(style.font).front(), width);
  for (const auto& paragraph : text.paragraphs) breaker.Add(paragraph);
  TextLines result = breaker.Take();
  if (result.lines.empty()) return result;
  result.height = result.lines.front().ascent + result.lines.back().descent;
  for (std::size_t i = 1; i < result.lines.size(); ++i)
    result.height += BaselineDistance(result.lines[i - 1], result.lines[i], style);
  return result;
}

}  // namespace Engine
