#include "App/PaintingScreen/NumberPalette/RadialBurstEffect.h"

namespace App::PaintingScreen {

float RadialBurstEffect::AngleOf(std::size_t image) const {
  return 360 * float(image) / float(burstImages.size());
}

Vec2 RadialBurstEffect::TargetOf(std::size_t image) const {
  return Affine::Of({}, AngleOf(image), {1, 1}).Point({radius, 0});
}

Task<> RadialBurstEffect::PlayEffectAsync(Vec2 worldPosition, Color color, CancellationToken token) {
  Place().SetPosition(worldPosition);
  std::vector<Task<bool>> flights;
  for (std::size_t i = 0; i < burstImages.size() && !token.IsCancelled(); ++i) {
    burstImages[i]->SetColor(color);
    flights.push_back(Fly(i, token));
  }
  for (const Task<bool>& flight : flights) co_await flight;
  if (token.IsCancelled() && IsAlive()) SetFinalState();
}

Task<bool> RadialBurstEffect::Fly(std::size_t image, const CancellationToken& token) {
  UI::Image& picture = *burstImages[image];
  KillTweens(picture.Object());
  picture.At({}).Scale(1);
  return Sequence(picture.Object())
      .Append(UI::SlideTo(picture, TargetOf(image), moveDuration).Ease(moveEase))
      .Append(ScaleTo(picture.Object(), 0, scaleDownDuration).Ease(scaleEase))
      .End(token);
}

void RadialBurstEffect::SetFinalState() {
  for (std::size_t i = 0; i < burstImages.size(); ++i)
    burstImages[i]->At(TargetOf(i)).Turn(AngleOf(i) - 90).Scale(0);
}

RadialBurstEffect& AddRadialBurst(UI::Parent parent, int images) {
  auto& effect = UI::Add<RadialBurstEffect>(parent, "Burst");
  for (int i = 0; i < images; ++i)
    effect.burstImages.emplace_back(
        UI::AddImage(effect, "Drop", i % 2 ? "UI/Star" : "UI/Drop").Size(40, 40).Untouchable());
  return effect;
}

}  // namespace App::PaintingScreen
