#include "Painting/PaintMerger.h"

#include "Painting/PaintShaders.h"

namespace Engine {

void PaintMerger::MakeRoom(int width, int height) {
  if (scratch_ && scratch_->Width() >= width && scratch_->Height() >= height) return;
  if (scratch_) {
    width = std::max(width, scratch_->Width());
    height = std::max(height, scratch_->Height());
  }
  scratch_ = MakeShared<RenderTarget>(width, height);
  before_ = MakeShared<Texture>(width, height);
}

void PaintMerger::Merge(PaintQueue& queue, const PixelArea& box, RenderTarget& surface) {
  if (PaintShaders::Current().isDirect) return queue.Draw(surface);
  MakeRoom(surface.Width(), surface.Height());
  scratch_->ClearPart({0, 0, 0, 0}, {box.left - 1, box.bottom - 1, box.right + 1, box.top + 1});
  queue.Draw(*scratch_);
  MergeScratch(queue, box, surface);
}

void PaintMerger::MergeScratch(const PaintQueue& queue, const PixelArea& box, RenderTarget& surface) {
  before_->CopyFrom(*surface.GetTexture(), box.left, box.bottom, box.Width(), box.Height(), box.left,
                    box.bottom);
  if (!material_) material_ = MakeShared<Material>();
  queue.PrepareMerge(*material_);
  material_->SetTexture("_Before", before_);
  const Vec2 size = surface.Size();
  const Rect area = box.ToRect(),
             uv{area.x / size.x, area.y / size.y, area.width / size.x, area.height / size.y};
  list_.Clear();
  list_.AddQuad(MakeQuad({}, area, uv), {scratch_->GetTexture().Get(), material_.Get()});
  list_.Draw(surface);
}

}  // namespace Engine
