#include <cmath>
#include <cstddef>

#include "Graphics/DrawList.h"

namespace Engine {
namespace {

constexpr GLuint LevelBits = 0x7F, MaskBit = 0x80;

const void* OffsetOf(std::size_t bytes) { return reinterpret_cast<const void*>(bytes); }

void UseStencilTest(GLenum test, int reference, GLuint readBits, GLenum operation, GLuint writeBits) {
  glEnable(GL_STENCIL_TEST);
  glStencilFunc(test, reference, readBits);
  glStencilOp(GL_KEEP, GL_KEEP, operation);
  glStencilMask(writeBits);
}

void DescribeVertices() {
  const auto attribute = [](GLuint index, GLint parts, std::size_t offset) {
    glEnableVertexAttribArray(index);
    glVertexAttribPointer(index, parts, GL_FLOAT, GL_FALSE, sizeof(Vertex), OffsetOf(offset));
  };
  attribute(0, 2, offsetof(Vertex, position));
  attribute(1, 2, offsetof(Vertex, uv));
  attribute(2, 4, offsetof(Vertex, color));
}

}  // namespace

void DrawList::Upload() {
  if (!layout_) {
    layout_ = GlObject(glGenVertexArrays, glDeleteVertexArrays);
    vertexBuffer_ = MakeBuffer();
    cornerBuffer_ = MakeBuffer();
    glBindVertexArray(layout_.Name());
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_.Name());
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, cornerBuffer_.Name());
    DescribeVertices();
  }
  glBindVertexArray(layout_.Name());
  if (isUploaded_) return;
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_.Name());
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices_.size() * sizeof(Vertex)), vertices_.data(),
               GL_DYNAMIC_DRAW);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(corners_.size() * sizeof(std::uint32_t)), corners_.data(),
               GL_DYNAMIC_DRAW);
  isUploaded_ = true;
}

void DrawList::Draw(RenderTarget& target, Vec2 scale, Vec2 offset) {
  if (batches_.empty()) return;
  if (usesStencil_) target.ClearStencil();
  target.Bind();
  Upload();
  for (const auto* batches : {&masks_, &batches_})
    for (const Batch& batch : *batches)
      if (batch.IsComplete()) Draw(batch, target, scale, offset);
  glBindVertexArray(0);
  glDisable(GL_STENCIL_TEST);
  glDisable(GL_SCISSOR_TEST);
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  CheckGl("drawing");
}

bool DrawList::Batch::IsComplete() const {
  return (!look.style.texture || texture) && (!look.style.material || material);
}

void DrawList::Draw(const Batch& batch, const RenderTarget& target, Vec2 scale, Vec2 offset) const {
  const Look& look = batch.look;
  if (!UseArea(look, target, scale, offset)) return;
  UseStencil(look);
  const bool isPiece = look.kind == Kind::Piece;
  const CommonGraphics& common = CommonGraphics::Current();
  if (!isPiece) common.mask->SetFloat("_Threshold", look.threshold);
  const Material& material = !isPiece              ? *common.mask
                             : look.style.material ? *look.style.material
                                                   : *common.sprite;
  material.Use(look.style.texture);
  const Vec2 toClip{2 / target.Size().x, 2 / target.Size().y};
  glUniform4f(material.GetShader()->ToClipLocation(), scale.x * toClip.x, scale.y * toClip.y,
              offset.x * toClip.x - 1, offset.y * toClip.y - 1);
  glDrawElements(GL_TRIANGLES, GLsizei(batch.count), GL_UNSIGNED_INT,
                 OffsetOf(batch.first * sizeof(std::uint32_t)));
}

// A pixel is inside when its centre is.
bool DrawList::UseArea(const Look& look, const RenderTarget& target, Vec2 scale, Vec2 offset) {
  if (!look.hasArea) {
    glDisable(GL_SCISSOR_TEST);
    return true;
  }
  const Vec2 size = target.Size(), min = look.area.Min() * scale + offset,
             max = look.area.Max() * scale + offset;
  const int left = int(std::round(std::clamp(min.x, 0.0f, size.x))),
            bottom = int(std::round(std::clamp(min.y, 0.0f, size.y))),
            right = int(std::round(std::clamp(max.x, 0.0f, size.x))),
            top = int(std::round(std::clamp(max.y, 0.0f, size.y)));
  if (left >= right || bottom >= top) return false;
  glEnable(GL_SCISSOR_TEST);
  glScissor(left, bottom, right - left, top - bottom);
  return true;
}

// The lower bits count the clips around a piece, the highest one says that a sprite mask is there.
void DrawList::UseStencil(const Look& look) {
  const GLboolean hasColor = look.kind == Kind::Piece;
  glColorMask(hasColor, hasColor, hasColor, hasColor);
  switch (look.kind) {
    case Kind::ClipIn:
      return UseStencilTest(GL_EQUAL, look.level, LevelBits, GL_INCR, LevelBits);
    case Kind::ClipOut:
      return UseStencilTest(GL_EQUAL, look.level, LevelBits, GL_DECR, LevelBits);
    case Kind::Mask:
      return UseStencilTest(GL_ALWAYS, int(MaskBit), MaskBit, GL_REPLACE, MaskBit);
    case Kind::Piece:
      break;
  }
  const MaskInteraction mask = look.style.mask;
  if (look.level == 0 && mask == MaskInteraction::None) return glDisable(GL_STENCIL_TEST);
  const int inside = mask == MaskInteraction::VisibleInside ? int(MaskBit) : 0;
  const GLuint bits = mask == MaskInteraction::None ? LevelBits : LevelBits | MaskBit;
  UseStencilTest(GL_EQUAL, look.level | inside, bits, GL_KEEP, 0);
}

void DrawImage(const Texture& image, const Material* material, RenderTarget& target) {
  DrawList list;
  list.AddQuad(MakeQuad({}, {0, 0, target.Size().x, target.Size().y}),
               {.texture = &image, .material = material});
  list.Draw(target);
}

}  // namespace Engine
