/*
 * Spreads paint over a shape from the pixels that are already opaque, ring by ring, in the hue of
 * the pixel before or of a pattern. The whole spread runs while a Spread is constructed;
 * afterwards only its results are read. FillStroke loads the result into the stroke and plays the
 * recorded turns back through a shader, while FillHidden works on images alone and so can run in
 * the background.
 */
#include "App/Modes/Characters/Page/StrokeFill.h"

#include <algorithm>

#include "Graphics/ShaderMaterial.h"
#include "Motion/Tween.h"

namespace App::Characters {
namespace {

using namespace Engine;

constexpr float WipeTime = 0.35f;
constexpr int Alpha = 3, Channels = 4;

// A pixel reached in turn 10 starts to show at _Turn 7, is half there at 8.5 and full at 10; one
// with turn 0 is full from the start.
constexpr const char* WipeSource = R"(
uniform sampler2D _PaintTex;
uniform vec4 _PaintArea;
uniform sampler2D _Turns;
uniform float _Turn;
void main() {
  vec2 spot = (uv - _PaintArea.xy) * _PaintArea.zw;
  fragment = texture(_PaintTex, spot) * color;
  fragment.a *= clamp((_Turn - 255.0 * texture(_Turns, spot).a) / 3.0 + 1.0, 0.0, 1.0);
}
)";

// Paint that spreads over a shape, a pixel in each turn. Where `seen`, if given, shows the shape, only the
// hue changes and the alpha stays. The clear pixels around the shape get the hue, too: a scaled picture mixes
// them with the edge, which would else show as a dark hairline.
class Spread {
 public:
  Spread(Image paint, const Image& shape, const Image* pattern, const Image* seen = nullptr)
      : _paint(std::move(paint)), _shape(shape), _pattern(pattern), _seen(seen) {
    for (int pixel = 0; pixel < int(_isReached.size()); ++pixel) {
      if (!IsPainted(pixel)) continue;
      _isReached[std::size_t(pixel)] = true;
      // A painted block of 5 x 5 amid clear pixels starts with its 16 rim pixels; the inner 9 have
      // no direct neighbour left to reach. Without an opaque pixel the front is empty and the
      // paint stays as it was.
      if (!IsAmidPaint(pixel)) _front.push_back(pixel);
    }
    while (!_front.empty()) TakeTurn();
  }

  const Image& Paint() const { return _paint; }
  const Image& Turns() const { return _turns; }  // in its alpha: when each pixel was reached
  int LastTurn() const { return _turn; }

 private:
  static std::size_t At(int pixel, int channel = 0) { return std::size_t(pixel * Channels + channel); }
  std::uint8_t ShapeAt(int pixel) const { return _shape.bytes[At(pixel, Alpha)]; }
  std::uint8_t FilledAt(int pixel) const {
    if (!_seen) return ShapeAt(pixel);
    // With shape 255, seen 100 and paint 80, the hidden 155 are added to give 235. Where all of
    // the shape is seen, the paint keeps its alpha.
    const int hidden = std::max(0, ShapeAt(pixel) - _seen->bytes[At(pixel, Alpha)]);
    return std::uint8_t(std::min(255, _paint.bytes[At(pixel, Alpha)] + hidden));
  }
  bool IsPainted(int pixel) const { return _paint.bytes[At(pixel, Alpha)] == 255; }
  bool IsAmidPaint(int pixel) const {
    const int row = _paint.width;
    return pixel >= row && pixel + row < int(_isReached.size()) && IsPainted(pixel - 1) &&
           IsPainted(pixel + 1) && IsPainted(pixel - row) && IsPainted(pixel + row);
  }

  void TakeTurn() {
    // A turn is stored in one byte, so a longer spread goes on with 255.
    _turn = std::min(_turn + 1, 255);
    const std::vector<int> front = std::exchange(_front, {});
    for (const int pixel : front)
      Pass(pixel, 1, 0), Pass(pixel, -1, 0), Pass(pixel, 0, 1), Pass(pixel, 0, -1);
    // Diagonals come second, so that a pixel with both kinds of neighbours takes the hue of the
    // straight one.
    for (const int pixel : front)
      Pass(pixel, 1, 1), Pass(pixel, -1, 1), Pass(pixel, 1, -1), Pass(pixel, -1, -1);
  }

  void Pass(int from, int right, int up) {
    const int x = from % _paint.width + right, y = from / _paint.width + up, to = y * _paint.width + x;
    // In a picture 10 wide, a step right from pixel 19 gives x 10 and is refused, though `to`
    // would be 20, a pixel of the next row.
    if (x < 0 || y < 0 || x >= _paint.width || y >= _paint.height || _isReached[std::size_t(to)]) return;
    _isReached[std::size_t(to)] = true;
    const bool isInside = ShapeAt(to) > 0;
    std::copy_n(_pattern && isInside ? &_pattern->bytes[At(to)] : &_paint.bytes[At(from)], Alpha,
                &_paint.bytes[At(to)]);
    _paint.bytes[At(to, Alpha)] = FilledAt(to);
    _turns.bytes[At(to, Alpha)] = std::uint8_t(_turn);
    // A pixel outside the shape has its hue now but passes nothing on, which keeps that rim one
    // pixel wide.
    if (isInside) _front.push_back(to);
  }

  // Has to stay before _turns and _isReached, which take their sizes from it.
  Image _paint;
  const Image& _shape;
  const Image *_pattern, *_seen;
  Image _turns{_paint.width, _paint.height};
  std::vector<char> _isReached = std::vector<char>(std::size_t(_paint.width * _paint.height));
  std::vector<int> _front;
  int _turn = 0;
};

// Paints the pattern as a brush would, so that it goes on where the child's strokes end.
Image CoverWith(const Shared<Texture>& pattern, PaintableTexture& stroke) {
  const Rect area = stroke.Sprite()->Renderer()->Bounds();
  stroke.AddCommand({.position = area.Center(), .radius = area.Size().Length(), .tile = pattern});
  stroke.ExecuteCommands();
  return stroke.CurrentTexture()->Read();
}

void ShowWipe(PaintableTexture& stroke, const Spread& spread) {
  SpriteRenderer& view = *stroke.Sprite()->Renderer();
  view.material = MakeMaterial("StrokeWipe", WipeSource);
  view.material->SetTexture("_Turns", MakeShared<Texture>(spread.Turns()));
  stroke.Show();
  const auto show = [material = view.material](float turn) { material->SetFloat("_Turn", turn); };
  show(0);
  AnimateBetween(view, show, 0.0f, float(spread.LastTurn()), WipeTime).Ease(Ease::InOutSine);
}

}  // namespace

void FillStroke(PaintableTexture& stroke, const Shared<Texture>& pattern) {
  if (!stroke.LocalMask()) return;
  stroke.ExecuteCommands();
  Image painted = stroke.CurrentTexture()->Read();
  // CoverWith paints over the stroke itself, so the child's paint has to be read before it; Load
  // then puts the finished result there.
  const Image shape = stroke.LocalMask()->Read(), covered = pattern ? CoverWith(pattern, stroke) : Image();
  const Spread spread(std::move(painted), shape, pattern ? &covered : nullptr);
  stroke.Load(spread.Paint());
  ShowWipe(stroke, spread);
}

Image FillHidden(Image paint, const Image& line, const Image& seen) {
  return Spread(std::move(paint), line, nullptr, &seen).Paint();
}

}  // namespace App::Characters
