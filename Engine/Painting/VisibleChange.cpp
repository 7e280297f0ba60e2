#include "Painting/VisibleChange.h"

#include <algorithm>
#include <utility>

#include "Graphics/DrawList.h"
#include "Graphics/RenderTarget.h"
#include "Graphics/ShaderMaterial.h"
#include "Painting/SpareTiles.h"

namespace Engine {
namespace {

// Four pixels at once: paint over the same paint makes its soft edge a little harder, one pixel wide.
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

struct Comparison {
  Shared<Material> material = MakeMaterial("Visible change", Source);
  RenderTarget unseen{SpareTiles::Size / 2, SpareTiles::Size / 2};
  DrawList list;
};

}  // namespace

void VisibleChange::LookAt(const Texture& picture, const PixelArea& area, const PixelArea& tile,
                           const Shared<Texture>& before) {
  const PixelArea blocks{(area.left - tile.left) / 2, (area.bottom - tile.bottom) / 2,
                         (area.right - tile.left) / 2, (area.top - tile.bottom) / 2};
  if (blocks.IsEmpty()) return;
  auto& [material, unseen, list] = OfRun<Comparison>();
  material->SetTexture("_Before", before);
  material->SetVector("_Corner", {float(tile.left), float(tile.bottom), 0, 0});
  list.Clear();
  list.AddQuad(MakeQuad({}, blocks.ToRect()), {&picture, material.Get()});
  answers_.emplace_back(glGenQueries, glDeleteQueries);
  glBeginQuery(GL_ANY_SAMPLES_PASSED, answers_.back().Name());
  list.Draw(unseen);
  glEndQuery(GL_ANY_SAMPLES_PASSED);
}

bool VisibleChange::IsFound() {
  const auto isFound = [](const GlObject& answer) {
    GLuint value = 0;
    glGetQueryObjectuiv(answer.Name(), GL_QUERY_RESULT, &value);
    return value != 0;
  };
  return std::ranges::any_of(std::exchange(answers_, {}), isFound);
}

}  // namespace Engine
