#include "App/Modes/ColorByNumber/Game/Effects/ReplayHighlighter.h"

#include "App/Modes/ColorByNumber/Game/Picture/PictureOrders.h"
#include "Graphics/ShaderMaterial.h"

namespace App::ColorByNumber {
namespace {

// A photograph with a hole that has a white rim.
constexpr const char* Source = R"(
uniform float _Radius;
void main() {
  float beyond = length(place) - _Radius;
  vec3 shown = mix(vec3(1.0), texture(_MainTex, uv).rgb, smoothstep(0.5, 1.0, beyond));
  fragment = vec4(shown, smoothstep(0.0, 0.3, beyond));
}
)";

}  // namespace

void ReplayHighlighter::SetProgressSnapshot(Shared<Sprite> snapshot) {
  _oldPicture->SetSprite(std::move(snapshot));
  _oldPicture->Place().SetLocalScale(2 * Object().Get<Camera>().size / _oldPicture->Size().y);
  _oldPicture->material->SetFloat("_Radius", 0);
  _oldPicture->SetEnabled(true);
}

Task<> ReplayHighlighter::ClearProgressAsync() {
  const auto spread = [this](float radius) { _oldPicture->material->SetFloat("_Radius", radius); };
  co_await AnimateBetween(*this, spread, 0.0f, MaxReplayRadius, ReplayDurationRadiusIncrease)
      .Ease(Ease::Linear)
      .End(Lifetime());
  _oldPicture->SetEnabled(false);
  _oldPicture->SetSprite(nullptr);
}

ReplayHighlighter& AddReplayHighlighter(Camera& camera) {
  auto& self = camera.Object().AddComponent<ReplayHighlighter>();
  auto& picture = camera.Object().AddChild("Old Picture").AddComponent<SpriteRenderer>();
  picture.material = MakeMaterial("PaintedOver", Source);
  picture.SetSortingOrder(PictureOrders::OldPicture);
  picture.SetEnabled(false);
  self._oldPicture = picture;
  return self;
}

}  // namespace App::ColorByNumber
