#pragma once
#include <optional>
#include <string>
#include <vector>

#include "Async/Task.h"
#include "Graphics/Sprite.h"
#include "UI/Graphic.h"

// What palettes do with pictures. File problems are logged, never thrown.
namespace App::Tools::PaletteUtils {

using namespace Engine;

inline void SetAlpha(UI::Graphic& image, float value) { image.SetAlpha(Clamp01(value)); }

// Not divided by the alpha: over nothing, a layer's own alpha darkens it.
Color GetBlendedColor(Color base, Color added);

struct Layer {
  const Image& picture;
  std::optional<Color> color;  // the picture's alpha in that colour; none: as it is
};
// From the ground up, without alpha. All layers have one size.
Image Blend(Color ground, const std::vector<Layer>& layers);

// Below the persistent folder, the key is the file's name. Background work.
Task<> SaveTexture(Image image, std::string key);
bool IsShineTexturesReady(const std::vector<std::string>& keys);
Task<Shared<Texture>> TryGetTextureAsync(std::string key);  // none when there is no such picture

Shared<Texture> PrepareTexture(Shared<Texture> texture);  // to be repeated over a surface
Shared<Sprite> CreateSprite(Shared<Texture> texture);

}  // namespace App::Tools::PaletteUtils
