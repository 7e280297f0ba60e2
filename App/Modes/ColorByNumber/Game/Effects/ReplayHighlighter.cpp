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
  oldPicture->SetSprite(std::move(snapshot));
  oldPicture->Place().SetLocalScale(2 * Object().Get<Camera>().size / oldPicture->Size().y);
  oldPicture->material->SetFloat("_Radius", 0);
  oldPicture->SetEnabled(true);
}

Task<> ReplayHighlighter::ClearProgressAsync() {
  const auto spread = [this](float radius) { oldPicture->material->SetFloat("_Radius", radius); };
  co_await AnimateBetween(*this, spread, 0.0f, maxReplayRadius, replayDurationRadiusIncrease)
      .Ease(Ease::Linear)
      .End(Lifetime());
  oldPicture->SetEnabled(false);
  oldPicture->SetSprite(nullptr);
}

ReplayHighlighter& AddReplayHighlighter(Camera& camera) {
  auto& self = camera.Object().AddComponent<ReplayHighlighter>();
  auto& picture = camera.Object().AddChild("Old Picture").AddComponent<SpriteRenderer>();
  picture.material = MakeMaterial("PaintedOver", Source);
  picture.SetSortingOrder(PictureOrders::OldPicture);
  picture.SetEnabled(false);
  self.oldPicture = picture;
  return self;
}

}  // namespace App::ColorByNumber
