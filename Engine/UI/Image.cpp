#include "UI/Image.h"

#include "Assets/Resources.h"
#include "Core/Log.h"
#include "Graphics/SpriteQuads.h"
#include "UI/ImageShapes.h"

namespace Engine::UI {
namespace {

// The part of the area that is filled.
Rect Filled(const Rect& area, float amount, FillFrom from) {
  Rect part = area;
  if (from == FillFrom::Left || from == FillFrom::Right) part.width *= amount;
  if (from == FillFrom::Bottom || from == FillFrom::Top) part.height *= amount;
  if (from == FillFrom::Right) part.x = area.Max().x - part.width;
  if (from == FillFrom::Top) part.y = area.Max().y - part.height;
  return part;
}

}  // namespace

Shared<Sprite> SpriteNamed(const std::string& name) {
  if (name.empty()) return nullptr;
  Shared<Sprite> sprite = Resources::Load<Sprite>(name);
  if (!sprite) Log::Error("there is no sprite \"" + name + "\"");
  return sprite;
}

void Image::SetSprite(Shared<Engine::Sprite> sprite) {
  if (sprite == sprite_) return;
  sprite_ = std::move(sprite);
  pixels_ = nullptr;
}

Image& Image::Sprite(Shared<Engine::Sprite> sprite) {
  if (sprite && sprite->HasBorder()) mode = ImageMode::Sliced;
  SetSprite(std::move(sprite));
  return *this;
}

Image& Image::Sprite(const std::string& name) { return Sprite(SpriteNamed(name)); }

Image& Image::Tiled(float pixels) {
  mode = ImageMode::Tiled;
  pixelsPerUnit = pixels;
  return *this;
}

Image& Image::Fill(float amount, FillFrom from) {
  fillAmount = amount;
  fillFrom = from;
  return *this;
}

Vec2 Image::NaturalSize() const { return sprite_ ? sprite_->Size() * 100 : Vec2{}; }

Rect Image::PictureArea() const {
  const Rect area = Area();
  if (!keepsProportions || !sprite_) return area;
  const Vec2 natural = NaturalSize();
  const float scale = std::min(area.width / natural.x, area.height / natural.y);
  return Rect::Around(area.Center(), natural * scale);
}

void Image::Draw(const Paint& paint) {
  const Rect area = PictureArea();
  const Engine::Color color = ColorFor(paint);
  if (color.a <= 0 || fillAmount <= 0 || area.width <= 0 || area.height <= 0) return;
  const Shared<Engine::Sprite>& sprite = Shown();
  const Affine& place = Place().ToWorld();
  const DrawStyle style{sprite ? sprite->GetTexture().Get() : nullptr, material.Get()};
  const Rect uv = sprite ? sprite->UV() : Rect{0, 0, 1, 1};
  const auto draw = [&](const Shape& shape) {
    paint.list.AddTriangles(shape.vertices, shape.corners, place, color, style);
  };

  if (cornerRadii != std::array<float, 4>{}) {
    const float pixel = 1 / (paint.pixelsPerUnit * std::sqrt(std::abs(place.Determinant())) + 1e-6f);
    return draw(RoundedShape(area, uv, cornerRadii, pixel));
  }
  if (fillAmount < 1 && fillFrom == FillFrom::Around) return draw(PieShape(area, uv, fillAmount));
  const bool isPartly = fillAmount < 1;
  if (isPartly) paint.list.PushClip(place, Filled(area, fillAmount, fillFrom));
  if (mode == ImageMode::Simple || !sprite) {
    paint.list.AddQuad(MakeQuad(place, area, uv, color), style);
  } else {
    std::vector<Quad> quads;
    const auto add = mode == ImageMode::Sliced ? AddSlicedQuads : AddTiledQuads;
    add(*sprite, area, pixelsPerUnit * sprite->PixelsPerUnit() / 100, place, color, quads);
    for (const Quad& quad : quads) paint.list.AddQuad(quad, style);
  }
  if (isPartly) paint.list.PopClip();
}

bool Image::IsHit(Vec2 point) const {
  const Rect area = PictureArea();
  if (!Area().Contains(point)) return false;
  if (hitAlpha <= 0 || !sprite_) return true;
  if (!area.Contains(point)) return false;
  const Rect part = sprite_->Part();
  if (!pixels_)
    pixels_ = std::make_shared<Engine::Image>(
        sprite_->GetTexture()->Read(int(part.x), int(part.y), int(part.width), int(part.height)));
  const Vec2 share = (point - area.Min()) * Vec2{1 / area.width, 1 / area.height};
  const int x = std::min(int(share.x * float(pixels_->width)), pixels_->width - 1);
  const int y = std::min(int(share.y * float(pixels_->height)), pixels_->height - 1);
  return float(pixels_->Row(y)[x * 4 + 3]) >= hitAlpha * 255;
}

}  // namespace Engine::UI
