#include "Painting/PaintMerger.h"

#include "Painting/PaintShaders.h"

namespace Engine {
namespace {

void ClearBox(RenderTarget& target, const PixelArea& box) {
  target.Bind();
  glEnable(GL_SCISSOR_TEST);
  glScissor(box.left, box.bottom, box.Width(), box.Height());
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
  glDisable(GL_SCISSOR_TEST);
}

}  // namespace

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
  ClearBox(*scratch_, box);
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
