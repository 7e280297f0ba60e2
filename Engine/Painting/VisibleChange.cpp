#include "Painting/VisibleChange.h"

#include <algorithm>
#include <utility>

#include "Core/Failure.h"
#include "Core/Log.h"
#include "Graphics/DrawList.h"
#include "Graphics/RenderTarget.h"
#include "Graphics/ShaderMaterial.h"
#include "Painting/SpareTiles.h"

namespace Engine {
namespace {

// Only blocks of four changed pixels count: paint over the same paint makes its soft edge a little harder,
// but that edge is only one pixel wide.
constexpr const char* Source = R"(
uniform sampler2D _Before;
uniform vec4 _Corner;
vec4 Seen(vec4 pixel) { return vec4(pixel.rgb * pixel.a, pixel.a); }
bool IsChanged(ivec2 pixel) {
  vec4 now = texelFetch(_MainTex, pixel + ivec2(_Corner.xy), 0), before = texelFetch(_Before, pixel, 0);
  return any(greaterThan(abs(Seen(now) - Seen(before)), vec4(0.02)));
}
void main() {
  ivec2 pixel = ivec2(gl_FragCoord.xy) * 2;
  bool isBelow = IsChanged(pixel) && IsChanged(pixel + ivec2(1, 0));
  if (!isBelow || !IsChanged(pixel + ivec2(0, 1)) || !IsChanged(pixel + 1)) discard;
  fragment = vec4(1.0);
})";

// If the driver couldn't be asked or gives no answer, the change counts as seen.
bool IsSeen(const GlObject& answer) {
  GLuint isSeen = 1;
  if (answer) glGetQueryObjectuiv(answer.Name(), GL_QUERY_RESULT, &isSeen);
  return isSeen != 0;
}

Shared<Texture> Filled(std::uint8_t value) {
  Image image(2, 2);
  std::ranges::fill(image.bytes, value);
  return MakeShared<Texture>(image);
}

class Comparison {
 public:
  // The answer comes while the frame goes on. None when the driver fails.
  GlObject Ask(const Texture& picture, const PixelArea& blocks, Vec2 corner, const Shared<Texture>& before);

  // Some drivers never see anything, not even where all has changed.
  bool IsBlind() {
    if (trial_) isBlind_ = !IsSeen(std::exchange(trial_, {}));
    return isBlind_;
  }

 private:
  Shared<Material> material_ = MakeMaterial("Visible change", Source);
  RenderTarget unseen_{SpareTiles::Size / 2, SpareTiles::Size / 2};
  DrawList list_;
  GlObject trial_ = Ask(*Filled(255), {0, 0, 1, 1}, {}, Filled(0));
  bool isBlind_ = false;
};

GlObject Comparison::Ask(const Texture& picture, const PixelArea& blocks, Vec2 corner,
                         const Shared<Texture>& before) try {
  material_->SetTexture("_Before", before);
  material_->SetVector("_Corner", {corner.x, corner.y, 0, 0});
  list_.Clear();
  list_.AddQuad(MakeQuad({}, blocks.ToRect()), {&picture, material_.Get()});
  GlObject answer(glGenQueries, glDeleteQueries);
  glBeginQuery(GL_ANY_SAMPLES_PASSED, answer.Name());
  list_.Draw(unseen_);
  glEndQuery(GL_ANY_SAMPLES_PASSED);
  return answer;
} catch (const Failure& failure) {
  Log::Warning(failure.what());
  return {};
}

}  // namespace

void VisibleChange::LookAt(const Texture& picture, const PixelArea& area, const PixelArea& tile,
                           const Shared<Texture>& before) {
  const PixelArea blocks{(area.left - tile.left) / 2, (area.bottom - tile.bottom) / 2,
                         (area.right - tile.left) / 2, (area.top - tile.bottom) / 2};
  if (blocks.IsEmpty()) return;
  answers_.push_back(OfRun<Comparison>().Ask(picture, blocks, tile.ToRect().Min(), before));
}

bool VisibleChange::IsFound() {
  const auto answers = std::exchange(answers_, {});
  return OfRun<Comparison>().IsBlind() || std::ranges::any_of(answers, IsSeen);
}

}  // namespace Engine
