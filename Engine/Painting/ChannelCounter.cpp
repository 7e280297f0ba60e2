#include "Painting/ChannelCounter.h"

#include "Async/FrameLoop.h"
#include "Painting/PaintShaders.h"
#include "Scene/SceneObject.h"

namespace Engine {
namespace {

PixelArea BlocksOf(const PixelArea& pixels, int size) {
  return {pixels.left / size, pixels.bottom / size, (pixels.right + size - 1) / size,
          (pixels.top + size - 1) / size};
}

}  // namespace

void ChannelCounter::OnCreated() {
  surface_ = Object().Get<PaintableTexture>();
  surface_->changed.Add(*this, &ChannelCounter::Include);
}

void ChannelCounter::OnEnabled() {
  FrameLoop::Current().At(Phase::Layout).Add(*this, &ChannelCounter::Start);
}
void ChannelCounter::OnDisabled() {
  FrameLoop::Current().At(Phase::Layout).Remove(*this, &ChannelCounter::Start);
}

void ChannelCounter::OnUpdate() {
  if (isSynchronous) CountNow();
  Finish();
  onUpdated();
}

int ChannelCounter::CountA() {
  if (isSynchronous || blocks_.empty()) CountNow();
  return count_;
}

int ChannelCounter::Total() {
  if (isSynchronous || blocks_.empty()) CountNow();
  return total_;
}

float ChannelCounter::RatioA() {
  const int count = CountA();
  return total_ > 0 ? float(count) / float(total_) : 0;
}

void ChannelCounter::CountNow() {
  if (!surface_) return;
  surface_->ExecuteCommands();
  Finish();
  Start();
  Finish();
}

void ChannelCounter::FitToSurface() {
  const PixelArea all = BlocksOf({0, 0, surface_->Width(), surface_->Height()}, BlockSize);
  if (sums_ && sums_->Width() == all.right && sums_->Height() == all.top) return;
  sums_ = MakeShared<RenderTarget>(all.right, all.top);
  blocks_.assign(std::size_t(all.right) * all.top, {});
  count_ = total_ = 0;
  dirty_ = Everything;
}

// The graphics device counts while the frame goes on; whoever reads the sums later needn't wait.
void ChannelCounter::Start() {
  if (!surface_ || dirty_.IsEmpty() || !running_.IsEmpty()) return;
  FitToSurface();
  running_ = BlocksOf(dirty_, BlockSize).CutTo({0, 0, sums_->Width(), sums_->Height()});
  dirty_ = {};
  if (!material_) {
    material_ = MakeShared<Material>(PaintShaders::Count);
    material_->blend = Blend::None;
  }
  material_->SetTexture("_LocalMask", surface_->LocalMask());
  list_.Clear();
  list_.AddQuad(MakeQuad({}, running_.ToRect()), {surface_->CurrentTexture().Get(), material_.Get()});
  list_.Draw(*sums_);
}

void ChannelCounter::Finish() {
  if (running_.IsEmpty()) return;
  const Image sums =
      sums_->GetTexture()->Read(running_.left, running_.bottom, running_.Width(), running_.Height());
  for (int y = 0; y < sums.height; ++y)
    for (int x = 0; x < sums.width; ++x) {
      const std::uint8_t* sum = sums.Row(y) + std::size_t(x) * 4;
      Replace(blocks_[std::size_t(running_.bottom + y) * sums_->Width() + running_.left + x],
              {sum[0] * 256 + sum[1], sum[2] * 256 + sum[3]});
    }
  running_ = {};
}

void ChannelCounter::Replace(Block& block, Block by) {
  count_ += by.count - block.count;
  total_ += by.total - block.total;
  block = by;
}

}  // namespace Engine
