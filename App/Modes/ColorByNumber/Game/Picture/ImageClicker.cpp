#include "App/Modes/ColorByNumber/Game/Picture/ImageClicker.h"

#include "App/Modes/ColorByNumber/Game/Picture/PictureOrders.h"

namespace App::ColorByNumber {

void ImageClicker::SetData(CBNImageData& record) {
  _record = &record;
  _isClaimed = _isPainted = record.IsPainted;
  Refresh();
}

void ImageClicker::SetIsFinish() {
  if (std::exchange(_isClaimed, true)) return;
  _record->IsPainted = true;
  look->ShowStrokes(true);
  Dress(true);
  OnFinishingPainting(ColorId);
}

void ImageClicker::CompleteColoring() {
  _isPainted = true;
  Refresh();
}

void ImageClicker::Restart() {
  for (Tween* tween : {&_checks, &_flicker, &_fill, &_fade}) tween->Kill();
  _isClaimed = _isPainted = _record->IsPainted = false;
  look->ShowStrokes(false);
  look->SpreadChecks(false, 0);
  look->FinishChecks();
  look->Fill(0, 0);
  look->Glow(0);
  _isDressed = false;
  label->SetColor(label->Style().color.WithAlpha(0));
  Refresh();
}

void ImageClicker::ShowPlain(bool isPlain) {
  _isPlain = isPlain;
  Refresh();
}

void ImageClicker::Dress(bool isDressed) {
  _isDressed = isDressed;
  Refresh();
}

void ImageClicker::Refresh() {
  const bool isFlat = _isPlain || _isPainted;
  const bool hasLook = _isDressed && !isFlat;
  sprite->material = hasLook ? look->GetMaterial() : nullptr;
  sprite->SetColor(color);
  sprite->SetEnabled(hasLook || _isClaimed);  // else it is white on white paper
  sprite->mask = _isPlain ? MaskInteraction::None : MaskInteraction::VisibleInside;
  label->Object().SetActive(!isFlat);
}

void ImageClicker::FadeLabel(float alpha) {
  _fade.Kill();
  const Color now = label->Style().color;
  _fade = AnimateBetween(
      *this, [this](Color value) { label->SetColor(value); }, now, now.WithAlpha(alpha),
      _config->TextFadeDuration);
}

void ImageClicker::PaintOver(bool withChecks, float delay) {
  _checks.Kill();
  look->FinishChecks();
  const auto spread = [this, withChecks](float radius) { look->SpreadChecks(withChecks, radius); };
  _checks = AnimateBetween(*this, spread, 0.1f, _config->MaxRadius, _config->DurationRadiusIncrease);
  _checks.Delay(delay).OnComplete([this, withChecks] { Dress(withChecks || _isClaimed); });
  Dress(true);
  if (withChecks) PunchLabel();
}

void ImageClicker::PunchLabel() {
  constexpr float Strength = 0.45f, Duration = 0.6f;
  _punch.Complete();
  _punch = PunchScale(label->Object(), {Strength, Strength}, Duration, 3);
}

void ImageClicker::PlayFlicker() {
  if (_isClaimed || _flicker.IsPlaying()) return;
  const auto glow = [this](float alpha) { look->Glow(alpha); };
  const float alpha = _config->FlickerAlpha, seconds = _config->FlickerDuration;
  Sequence flicker(*this);
  flicker.Append(AnimateBetween(*this, glow, 0.0f, alpha, seconds).Ease(Ease::InOutSine));
  flicker.Append(AnimateBetween(*this, glow, alpha, 0.0f, seconds).Ease(Ease::InOutSine));
  _flicker = flicker.Loops(_config->NumberRepetitions);
  PunchLabel();
}

void ImageClicker::CreateWaveTween() {
  if (_wave.IsPlaying()) return;
  const float ground = Place().LocalPosition().y;
  const CBNWaveAnimationConfig& wave = _config->WaveConfig;
  const auto hop = [&](float height) {
    return MoveLocalYTo(Object(), height, wave.RaisingDelay).Ease(Ease::InOutSine);
  };
  sprite->SetSortingOrder(PictureOrders::BouncingField);
  _wave = Sequence(*this).Append(hop(ground + wave.WaveDecayStep)).Append(hop(ground)).Call([this] {
    sprite->SetSortingOrder(PictureOrders::Fields);
  });
}

Task<> ImageClicker::FillAsync(float degrees, CancellationToken token) {
  FadeLabel(0);
  const auto fill = [this, degrees](float progress) { look->Fill(progress, degrees); };
  const float seconds = _config->FillDuration / _config->AnimationSpeedMultiplier;
  _fill = AnimateBetween(*this, fill, 0.0f, 1.0f, seconds).Ease(Ease::Linear);
  if (co_await _fill.End(token)) CompleteColoring();
}

}  // namespace App::ColorByNumber
