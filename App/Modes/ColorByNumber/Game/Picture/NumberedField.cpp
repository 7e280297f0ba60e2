#include "App/Modes/ColorByNumber/Game/Picture/NumberedField.h"

#include "App/Modes/ColorByNumber/Game/Picture/PictureOrders.h"

namespace App::ColorByNumber {

void NumberedField::SetData(SavedField& record) {
  _record = &record;
  _isClaimed = _isPainted = record.isPainted;
  Refresh();
}

void NumberedField::Claim() {
  if (std::exchange(_isClaimed, true)) return;
  _record->isPainted = true;
  look->ShowStrokes(true);
  Dress(true);
  onClaimed(colorId);
}

void NumberedField::CompleteColoring() {
  _isPainted = true;
  Refresh();
}

void NumberedField::Restart() {
  for (Tween* tween : {&_checks, &_flicker, &_fill, &_fade}) tween->Kill();
  _isClaimed = _isPainted = _record->isPainted = false;
  look->ShowStrokes(false);
  look->SpreadChecks(false, 0);
  look->FinishChecks();
  look->Fill(0, 0);
  look->Glow(0);
  _isDressed = false;
  SetLabelsAlpha(0);
  Refresh();
}

void NumberedField::ShowPlain(bool isPlain) {
  _isPlain = isPlain;
  Refresh();
}

void NumberedField::Dress(bool isDressed) {
  _isDressed = isDressed;
  Refresh();
}

void NumberedField::Refresh() {
  const bool isFlat = _isPlain || _isPainted;
  const bool hasLook = _isDressed && !isFlat;
  sprite->material = hasLook ? look->GetMaterial() : nullptr;
  sprite->SetColor(color);
  sprite->SetEnabled(hasLook || _isClaimed);  // else it is white on white paper
  sprite->mask = _isPlain ? MaskInteraction::None : MaskInteraction::VisibleInside;
  for (const auto& label : labels) label->Object().SetActive(!isFlat);
}

void NumberedField::SetLabelsAlpha(float alpha) {
  _labelsAlpha = alpha;
  for (const auto& label : labels) label->SetColor(label->Style().color.WithAlpha(alpha));
}

void NumberedField::FadeLabels(float alpha) {
  _fade.Kill();
  const auto fade = [this](float now) { SetLabelsAlpha(now); };
  _fade = AnimateBetween(*this, fade, _labelsAlpha, alpha, _config->textFadeDuration);
}

void NumberedField::PaintOver(bool withChecks, float delay) {
  _checks.Kill();
  look->FinishChecks();
  const auto spread = [this, withChecks](float now) { look->SpreadChecks(withChecks, now); };
  const float radius = std::max(_config->maxRadius, look->RadiusOverAll());
  _checks = AnimateBetween(*this, spread, 0.1f, radius, _config->durationRadiusIncrease);
  _checks.Delay(delay).OnComplete([this, withChecks] { Dress(withChecks || _isClaimed); });
  Dress(true);
  if (withChecks) PunchLabels();
}

void NumberedField::PunchLabels() {
  constexpr float Strength = 0.45f, Duration = 0.6f;
  _punch.Complete();
  Sequence punch(*this);
  for (const auto& label : labels)
    punch.Insert(0, PunchScale(label->Object(), {Strength, Strength}, Duration, 3));
  _punch = punch;
}

void NumberedField::PlayFlicker() {
  if (_isClaimed || _flicker.IsPlaying()) return;
  const auto glow = [this](float alpha) { look->Glow(alpha); };
  const float alpha = _config->flickerAlpha, seconds = _config->flickerDuration;
  Sequence flicker(*this);
  flicker.Append(AnimateBetween(*this, glow, 0.0f, alpha, seconds).Ease(Ease::InOutSine));
  flicker.Append(AnimateBetween(*this, glow, alpha, 0.0f, seconds).Ease(Ease::InOutSine));
  _flicker = flicker.Loops(_config->numberRepetitions);
  PunchLabels();
}

void NumberedField::Hop() {
  if (_hop.IsPlaying()) return;
  const float ground = Place().LocalPosition().y;
  const RippleConfig& wave = _config->waveConfig;
  const auto hop = [&](float height) {
    return MoveLocalYTo(Object(), height, wave.raisingDelay).Ease(Ease::InOutSine);
  };
  sprite->SetSortingOrder(PictureOrders::BouncingField);
  _hop = Sequence(*this).Append(hop(ground + wave.waveDecayStep)).Append(hop(ground)).Call([this] {
    sprite->SetSortingOrder(PictureOrders::Fields);
  });
}

Task<> NumberedField::FillAsync(float degrees, CancellationToken token) {
  FadeLabels(0);
  const auto fill = [this, degrees](float progress) { look->Fill(progress, degrees); };
  const float seconds = _config->fillDuration / _config->animationSpeedMultiplier;
  _fill = AnimateBetween(*this, fill, 0.0f, 1.0f, seconds).Ease(Ease::Linear);
  if (co_await _fill.End(token)) CompleteColoring();
}

}  // namespace App::ColorByNumber
