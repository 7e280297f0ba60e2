#include "Graphics/FrameTarget.h"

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
  if (count_ == passes_.size()) passes_.emplace_back();
  passes_[count_++].Take(list.Data(), toPixels);
}

void FrameTarget::End() {
  if (!isGathering_) return;
  isGathering_ = false;
  const ChangedAreas changes = FindChanges();
  if (changes.IsWhole())
    DrawAll();
  else
    for (const PixelArea& area : changes.Areas()) DrawPart(area);
  std::swap(passes_, last_);
  lastCount_ = count_;
  lastBackground_ = background_;
  lastTexture_ = GetTexture()->GlName();
}

void FrameTarget::DrawSoFar() {
  if (!isGathering_) return;
  isGathering_ = false;
  DrawAll();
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

void FrameTarget::DrawAll() {
  const PixelArea all = Area();
  ClearPart(background_, all);
  for (std::size_t i = 0; i < count_; ++i) {
    output_.Send(passes_[i].data);
    output_.Draw(passes_[i].data, *this, passes_[i].toPixels, {&all, 1});
  }
}

void FrameTarget::DrawPart(const PixelArea& area) {
  ClearPart(background_, area);
  for (std::size_t i = 0; i < count_; ++i) {
    CopyPart(passes_[i], area, part_);
    if (part_.batches.empty()) continue;
    output_.Send(part_);
    output_.Draw(part_, *this, passes_[i].toPixels, {&area, 1});
  }
}

}  // namespace Engine
