#include "Graphics/FrameTarget.h"

#include "Graphics/ArrivingTextures.h"
#include "Graphics/Covers.h"

namespace Engine {

void FrameTarget::Begin() {
  isGathering_ = true;
  count_ = 0;
}

void FrameTarget::Clear(Color color) {
  if (!isGathering_) {
    Forget();
    return RenderTarget::Clear(color);
  }
  count_ = 0;
  background_ = color;
}

void FrameTarget::Draw(DrawList& list, const ToPixels& toPixels) {
  if (!isGathering_) {
    Forget();
    return RenderTarget::Draw(list, toPixels);
  }
  ArrivingTextures::Current().Want(list.Data());
  if (count_ == passes_.size()) passes_.emplace_back();
  passes_[count_++].Take(list.Data(), toPixels);
}

bool FrameTarget::End() {
  if (!isGathering_) return true;
  isGathering_ = false;
  ChangedAreas changes = FindChanges();
  ChoosePrecision(changes);
  DrawAreas(changes);
  std::swap(passes_, last_);
  lastCount_ = count_;
  lastBackground_ = background_;
  lastTexture_ = GetTexture()->GlName();
  return !changes.Areas().empty();
}

void FrameTarget::StopGathering() {
  if (!isGathering_) return;
  isGathering_ = false;
  ChangedAreas all(Area());
  all.AddWhole();
  DrawAreas(all);
  Forget();
}

ChangedAreas FrameTarget::FindChanges() const {
  ChangedAreas changes(Area());
  if (count_ != lastCount_ || !(background_ == lastBackground_) || GetTexture()->GlName() != lastTexture_)
    changes.AddWhole();
  for (std::size_t i = 0; i < count_ && !changes.IsWhole(); ++i)
    Engine::FindChanges(last_[i], passes_[i], changes);
  return changes;
}

void FrameTarget::ChoosePrecision(ChangedAreas& changes) {
  constexpr float Much = 0.25f;
  constexpr int Moment = 10;
  const bool isMoving = std::exchange(wasDrawn_, true) && changes.Share() > Much && IsSoftwareRenderer();
  roughFrames_ = isMoving ? Moment : std::max(0, roughFrames_ - 1);
  const bool wasRough = std::exchange(output_.mayRound, roughFrames_ > 0);
  if (wasRough && !output_.mayRound) changes.AddWhole();
}

void FrameTarget::DrawAreas(const ChangedAreas& changes) {
  if (changes.Areas().empty()) return;
  seen_.assign(passes_.begin(), passes_.begin() + std::ptrdiff_t(count_));
  const Texture* ground = seen_.empty() ? nullptr : ground_.TakeOutOf(seen_.front(), changes, *this);
  Covers covers(Area());
  for (auto pass = seen_.rbegin(); pass != seen_.rend(); ++pass) covers.TakeOutOf(*pass);
  for (const PixelArea& area : changes.Areas()) {
    if (!covers.Hide(area)) ground ? CopyGround(*ground, area) : ClearPart(background_, area);
    for (const DrawPass& pass : seen_) DrawPart(pass, area);
  }
}

void FrameTarget::CopyGround(const Texture& ground, const PixelArea& area) {
  GetTexture()->CopyFrom(ground, area.left, area.bottom, area.Width(), area.Height(), area.left, area.bottom);
}

void FrameTarget::DrawPart(const DrawPass& pass, const PixelArea& area) {
  const bool isAll = area == Area();
  if (!isAll) CopyPart(pass, area, part_);
  const DrawData& data = isAll ? pass.data : part_;
  if (data.batches.empty()) return;
  output_.Send(data);
  output_.Draw(data, *this, pass.toPixels, {&area, 1});
}

}  // namespace Engine
