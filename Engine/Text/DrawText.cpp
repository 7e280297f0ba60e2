#include "Text/DrawText.h"

#include <algorithm>

#include "Core/Run.h"
#include "Text/GlyphAtlas.h"

namespace Engine {
namespace {

Image ChangedPart(const GlyphAtlas::Page& page) {
  Image part(page.changedRight - page.changedLeft, page.changedTop - page.changedBottom);
  for (int y = 0; y < part.height; ++y)
    std::copy_n(page.image.Row(page.changedBottom + y) + page.changedLeft * 4, part.RowSize(), part.Row(y));
  return part;
}

// The atlas pages on the graphics device.
struct PageTextures {
  std::vector<Shared<Texture>> textures;

  void Update() {
    auto& pages = GlyphAtlas::Current().Pages();
    while (textures.size() < pages.size())
      textures.push_back(MakeShared<Texture>(GlyphAtlas::PageSize, GlyphAtlas::PageSize));
    for (std::size_t i = 0; i < pages.size(); ++i) {
      if (!pages[i].HasChanged()) continue;
      textures[i]->Write(ChangedPart(pages[i]), pages[i].changedLeft, pages[i].changedBottom);
      pages[i].MarkCopied();
    }
    for (std::size_t i = 0; i + 1 < pages.size(); ++i) pages[i].image = {};  // full: its texture is enough
  }
};

}  // namespace

void DrawText(DrawList& list, const TextBlock& text, const Affine& place, float pixelsPerUnit, Color tint,
              DrawStyle style) {
  const auto& quads = text.Quads(pixelsPerUnit);
  auto& pages = OfRun<PageTextures>();
  pages.Update();
  for (const TextQuad& quad : quads) {
    style.texture = &*pages.textures[quad.page];
    list.AddQuad(MakeQuad(place, quad.place, quad.part, quad.color * tint), style);
  }
}

}  // namespace Engine
