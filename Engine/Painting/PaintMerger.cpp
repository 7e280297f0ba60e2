#include "Painting/PaintMerger.h"

#include "Painting/PaintShaders.h"

namespace Engine {
namespace {

void ClearBox(RenderTarget& target, const PixelBox& box) {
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

Material& PaintMerger::MaterialFor(const PaintQueue::Kind& kind, const Surface& surface) {
  if (!material_) material_ = MakeShared<Material>();
  material_->SetShader(Shaders::Current().Get(PaintShaders::Merge(kind.blend, bool(surface.localMask))));
  material_->blend = Blend::None;
  material_->SetFloat("_Alpha", kind.alpha);
  material_->SetTexture("_Before", before_);
  material_->SetTexture("_LocalMask", surface.localMask);
  material_->SetTexture("_InitialTex", surface.initialTexture);
  material_->SetColor("_InitialColor", surface.initialColor);
  return *material_;
}

void PaintMerger::Merge(PaintQueue& queue, const PixelBox& box, const Surface& surface) {
  const int width = surface.target.Width(), height = surface.target.Height();
  MakeRoom(width, height);
  ClearBox(*scratch_, box);
  queue.Draw(*scratch_);
  before_->CopyFrom(*surface.target.GetTexture(), box.left, box.bottom, box.Width(), box.Height(), box.left,
                    box.bottom);
  const Rect area = box.ToRect();
  const Rect uv{area.x / float(width), area.y / float(height), area.width / float(width),
                area.height / float(height)};
  list_.Clear();
  list_.AddQuad(MakeQuad({}, area, uv),
                {scratch_->GetTexture().Get(), &MaterialFor(queue.GetKind(), surface)});
  list_.Draw(surface.target);
}

}  // namespace Engine
