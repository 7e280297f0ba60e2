#include "Graphics/PlainPictures.h"

#include <algorithm>
#include <span>

#include "Graphics/ShaderMaterial.h"

namespace Engine {
namespace {

bool IsWhite(const DrawData& data, const DrawData::Batch& batch) {
  return std::ranges::all_of(std::span(data.corners).subspan(batch.first, batch.count),
                             [&](std::uint32_t corner) { return data.vertices[corner].color == White; });
}

}  // namespace

Shared<Material> PlainPictures::Make(Blend blend) {
  const Shared<Material> material =
      MakeMaterial("PlainPicture", "void main() { fragment = texture(_MainTex, uv); }");
  material->blend = blend;
  return material;
}

const Material* PlainPictures::PlainFor(const Material& material, const DrawData& data,
                                        const DrawData::Batch& batch) const {
  const bool isKnown = material.blend == Blend::Normal || material.blend == Blend::None;
  if (!isKnown || !batch.look.style.texture || material.GetShader()->Name() != Shaders::Sprite ||
      material.GetColor() != White || !IsWhite(data, batch))
    return nullptr;
  return material.blend == Blend::None ? opaque_.Get() : mixed_.Get();
}

}  // namespace Engine
