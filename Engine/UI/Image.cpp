#include "UI/Image.h"

#include "Assets/Resources.h"
#include "Core/Log.h"
#include "Graphics/SpriteQuads.h"
#include "UI/ImageShapes.h"

namespace Engine::UI {
namespace {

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
  const Shared<Engine::Sprite>& sprite = Shown();
  const bool isGone = sprite.Pointer() && (!sprite || !sprite->GetTexture());
  const Rect area = PictureArea();
  if (isGone || ColorFor(paint).a <= 0 || fillAmount <= 0 || area.width <= 0 || area.height <= 0) return;
  const bool isRound = cornerRadii != std::array<float, 4>{};
  if (isRound || (fillAmount < 1 && fillFrom == FillFrom::Around)) return DrawShape(paint, area, isRound);
  if (fillAmount >= 1) return DrawPicture(paint, area);
  paint.list.PushClip(Place().ToWorld(), Filled(area, fillAmount, fillFrom));
  DrawPicture(paint, area);
  paint.list.PopClip();
}

DrawStyle Image::Style() const { return {Shown() ? Shown()->GetTexture().Get() : nullptr, material.Get()}; }

void Image::DrawShape(const Paint& paint, const Rect& area, bool isRound) const {
  const Affine& place = Place().ToWorld();
  const float scale = paint.pixelsPerUnit * std::sqrt(std::abs(place.Determinant()));
  if (scale <= 0) return;
  const Rect uv = Shown() ? Shown()->UV() : Rect{0, 0, 1, 1};
  const Shape shape =
      isRound ? RoundedShape(area, uv, cornerRadii, 1 / scale) : PieShape(area, uv, fillAmount);
  paint.list.AddTriangles(shape.vertices, shape.corners, place, ColorFor(paint), Style());
}

void Image::DrawPicture(const Paint& paint, const Rect& area) const {
  const Shared<Engine::Sprite>& sprite = Shown();
  const Affine& place = Place().ToWorld();
  if (mode == ImageMode::Simple || !sprite) {
    const Rect uv = sprite ? sprite->UV() : Rect{0, 0, 1, 1};
    return paint.list.AddQuad(MakeQuad(place, area, uv, ColorFor(paint)), Style());
  }
  std::vector<Quad> quads;
  const auto add = mode == ImageMode::Sliced ? AddSlicedQuads : AddTiledQuads;
  add(*sprite, area, pixelsPerUnit * sprite->PixelsPerUnit() / 100, place, ColorFor(paint), quads);
  for (const Quad& quad : quads) paint.list.AddQuad(quad, Style());
}

bool Image::IsHit(Vec2 point) const {
  const Rect area = PictureArea();
  if (hitAlpha <= 0 || !sprite_) return Area().Contains(point);
  return area.Contains(point) &&
         AlphaAt((point - area.Min()) * Vec2{1 / area.width, 1 / area.height}) >= hitAlpha;
}

float Image::AlphaAt(Vec2 share) const {
  const Rect part = sprite_->Part();
  if (!pixels_)
    pixels_ = std::make_shared<Engine::Image>(
        sprite_->GetTexture()->Read(int(part.x), int(part.y), int(part.width), int(part.height)));
  const int x = std::min(int(share.x * float(pixels_->width)), pixels_->width - 1);
  const int y = std::min(int(share.y * float(pixels_->height)), pixels_->height - 1);
  return float(pixels_->Row(y)[x * 4 + 3]) / 255;
}

Task<> LoadPicture(Ref<Image> image, std::string name) {
  const Shared<Sprite> sprite = co_await Resources::LoadAsync<Sprite>(name);
  if (!image || !sprite) co_return;
  image->SetSprite(sprite);
  image->Anchor(Center).At(0, 0).NaturalSized();
}

}  // namespace Engine::UI
