#pragma once
#include <memory>
#include <string>

struct hb_font_t;
using FT_Face = struct FT_FaceRec_*;

namespace Engine {

// One typeface of a file. Its measures are in em: the size of the text times these gives units.
class Font {
 public:
  Font(std::string name, const std::string& path, unsigned indexInFile = 0);
  ~Font();
  Font(const Font&) = delete;

  const std::string& Name() const { return name_; }
  bool Has(char32_t character) const;
  float Ascent() const { return ascent_; }
  float Descent() const { return descent_; }  // above 0
  float LineGap() const { return lineGap_; }

  // For shaping; its scale is 1 em = EmUnits.
  static constexpr int EmUnits = 1 << 14;
  hb_font_t* Shapes() const { return shapes_; }
  // For drawing; whoever uses it sets the size.
  FT_Face Outlines() const;

 private:
  std::string name_, path_;
  unsigned indexInFile_;
  hb_font_t* shapes_ = nullptr;
  mutable std::shared_ptr<void> freeType_;
  mutable FT_Face outlines_ = nullptr;  // opened when first drawn: large collections take their time
  float ascent_ = 0, descent_ = 0, lineGap_ = 0;
};

}  // namespace Engine
