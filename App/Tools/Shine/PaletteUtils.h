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

using Pixels = std::vector<Color>;

inline void SetAlpha(UI::Graphic& image, float value) { image.SetAlpha(Clamp01(value)); }

Pixels GetFilledColors(const Image& picture, Color color);  // as many pixels as it has
// Not divided by the alpha: over nothing, a layer's own alpha darkens it.
Color GetBlendedColor(Color base, Color added);
// With a colour: the picture's alpha in that colour.
void BlendOver(Pixels& pixels, const Image& picture, std::optional<Color> color = {});
Image WithoutAlpha(const Pixels& pixels, int width, int height);

// Below the persistent folder, the key is the file's name. Background work.
Task<> SaveTexture(Image image, std::string key);
bool IsShineTexturesReady(const std::vector<std::string>& keys);
Task<Shared<Texture>> TryGetTextureAsync(std::string key);  // none when there is no such picture

Shared<Texture> PrepareTexture(Shared<Texture> texture);  // to be repeated over a surface
Shared<Sprite> CreateSprite(Shared<Texture> texture);

}  // namespace App::Tools::PaletteUtils
