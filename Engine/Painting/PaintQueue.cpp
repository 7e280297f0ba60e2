#include "Painting/PaintQueue.h"

#include "Painting/PaintMask.h"
#include "Painting/PaintShaders.h"

namespace Engine {
namespace {

constexpr float LongestGap = 1.01f;  // of the radius, between dots that make a smooth line
constexpr float Room = 1.5f;         // pixels, around a round tip for its soft edge
constexpr float Straight = 0.05f;    // pixels
constexpr float Overlap = 0.5f;      // pixels, so that there is no gap at a bend

void SetMap(Material& material, const char* x, const char* y, const Affine& map) {
  material.SetVector(x, {map.a, map.c, map.tx, 0});
  material.SetVector(y, {map.b, map.d, map.ty, 0});
}

float StrengthOf(const PaintCommand& command) {
  return command.opacity * (command.blend == PaintBlend::Normal ? command.color.a : 1.0f);
}

}  // namespace

PaintQueue::Kind PaintQueue::KindOf(const PaintCommand& command) {
  return {command.blend, command.blend == PaintBlend::Replace ? command.color.a : 1.0f};
}

void PaintQueue::Clear() {
  list_.Clear();
  box_ = {};
  usedStyles_ = 0;
  line_ = {};
}

void PaintQueue::Draw(RenderTarget& target) {
  CloseLine();
  list_.Draw(target);
}

void PaintQueue::Add(const PaintCommand& command, const Affine& toPixels, const Affine& pixelsToTiles,
                     const PaintGround& ground) {
  const PaintMask* mask = command.mask.Get();
  const bool hasMask = mask && mask->texture;
  Look look{KindOf(command), ground, command.shape, command.tile, hasMask ? mask->texture : nullptr, {}, {}};
  if (command.tile) {
    const float size = 1 / command.tileScale;
    const Vec2 tile = command.tile->Size();
    look.toTile = Affine{size / tile.x, 0, 0, size / tile.y, 0, 0} * pixelsToTiles;
  }
  if (hasMask) {
    const auto toMask = mask->WorldToUV(), toWorld = toPixels.Inverse();
    if (!toMask || !toWorld) return;
    look.toMask = *toMask * *toWorld;
  }
  Use(look);
  const Color color = command.color.WithAlpha(StrengthOf(command));
  if (command.shape) return AddShape(toPixels * command.Place(), color);
  AddRound(command, toPixels, color);
}

void PaintQueue::Use(const Look& look) {
  if (usedStyles_ > 0 && look == look_) return;
  CloseLine();
  look_ = look;
  if (usedStyles_ == styles_.size()) styles_.emplace_back();
  Style& style = styles_[usedStyles_++];
  if (style.look == look && style.isPrepared) return;
  style.look = look;
  style.isPrepared = true;
  Prepare(*style.material, look);
}

void PaintQueue::Prepare(Material& material, const Look& look) {
  const bool isDirect = PaintShaders::Current().isDirect;
  material.SetShader(PaintShaders::Stamp({bool(look.shape), bool(look.tile), bool(look.mask), isDirect,
                                          isDirect && look.ground.localMask,
                                          isDirect && look.kind.blend == PaintBlend::Initial}));
  material.blend = isDirect ? Blend::None : Blend::Premultiplied;
  material.SetTexture("_TileTex", look.tile);
  material.SetTexture("_MaskTex", look.mask);
  SetMap(material, "_ToTileX", "_ToTileY", look.toTile);
  SetMap(material, "_ToMaskX", "_ToMaskY", look.toMask);
  SetGround(material, look);
}

void PaintQueue::SetGround(Material& material, const Look& look) {
  const PaintGround& ground = look.ground;
  material.SetFloat("_Alpha", look.kind.alpha);
  material.SetVector("_PixelSize", {1 / ground.size.x, 1 / ground.size.y, 0, 0});
  material.SetTexture("_LocalMask", ground.localMask);
  material.SetTexture("_InitialTex", ground.initialTexture);
  material.SetColor("_InitialColor", ground.initialColor);
}

void PaintQueue::PrepareMerge(Material& material) const {
  material.SetShader(PaintShaders::Merge({.hasLocalMask = bool(look_.ground.localMask),
                                          .bringsBackInitial = look_.kind.blend == PaintBlend::Initial}));
  material.blend = Blend::None;
  SetGround(material, look_);
}

void PaintQueue::AddQuad(const Affine& place, const Rect& area, const Rect& uv, Color color) {
  Add(MakeQuad(place, area, uv, color));
}

void PaintQueue::Add(const Quad& quad) {
  box_ = box_.Including(PixelBox::Covering(BoundsOf(quad)));
  list_.AddQuad(quad, {look_.shape.Get(), styles_[usedStyles_ - 1].material.Get()});
}

void PaintQueue::AddShape(const Affine& place, Color color) {
  AddQuad(place, {-1, -1, 2, 2}, {0, 0, 1, 1}, color);
}

void PaintQueue::AddRound(const PaintCommand& command, const Affine& toPixels, Color color) {
  const Affine place = toPixels * command.Place();
  const Vec2 x{place.a, place.b}, y{place.c, place.d};
  const float radius = y.Length();
  const Vec2 start{place.tx, place.ty};
  const Vec2 end = command.endPosition ? (toPixels * command.mirror).Point(*command.endPosition) : start;
  const bool isRound =
      std::abs(x.Length() - radius) < 0.01f * radius + 0.01f && std::abs(x.Dot(y)) < 0.01f * radius * radius;
  if (!isRound && start == end) {
    const float edge = 1 + Room / std::max(std::min(x.Length(), radius), 0.5f);
    return AddQuad(place, {-edge, -edge, 2 * edge, 2 * edge}, {-edge, -edge, 2 * edge, 2 * edge}, color);
  }
  const float reach = radius + Room;
  box_ = box_.Including(PixelBox::Covering(
      Rect::FromCorners({std::min(start.x, end.x) - reach, std::min(start.y, end.y) - reach},
                        {std::max(start.x, end.x) + reach, std::max(start.y, end.y) + reach})));
  if (Joins(start, radius, color)) return DrawOutTo(end);
  CloseLine();
  line_ = {start, end, (end - start).Normalized(), radius, color, true, false};
}

bool PaintQueue::Joins(Vec2 start, float radius, Color color) const {
  return line_.isOpen && color.a >= 1 && color == line_.color &&
         std::abs(radius - line_.radius) <= 1e-3f * radius &&
         Distance(line_.end, start) <= LongestGap * radius;
}

void PaintQueue::DrawOutTo(Vec2 end) {
  if (end == line_.end) return;
  const Vec2 way = (end - line_.end).Normalized();
  const bool isDot = line_.start == line_.end;
  const float aside = line_.direction.Cross(end - line_.start);
  if (isDot) line_.direction = way;
  if (isDot || (std::abs(aside) < Straight && line_.direction.Dot(way) > 0)) {
    line_.end = end;
    return;
  }
  const Line last = line_;
  AddLine(last.direction.Dot(way) <= 0);
  AddBend(last.direction, way);
  line_ = {last.end, end, way, last.radius, last.color, true, true};
}

void PaintQueue::CloseLine() {
  if (line_.isOpen) AddLine(true);
  line_.isOpen = false;
}

// In three parts: their uv is the way from the line's middle, times the radius.
void PaintQueue::AddLine(bool hasEndCap) {
  const float radius = std::max(line_.radius, 1e-3f), length = Distance(line_.start, line_.end) / radius;
  const float edge = 1 + Room / radius;
  const Affine place = Affine::Of(line_.start, AngleOf(line_.direction), {radius, radius});
  const Rect dot{-edge, -edge, 2 * edge, 2 * edge};
  if (length == 0) return AddQuad(place, dot, dot, line_.color);
  const Rect half{0, -edge, edge, 2 * edge}, startCap{-edge, -edge, edge, 2 * edge};
  const float overlap = line_.color.a >= 1 ? Overlap / radius : 0;
  if (!line_.isJoined) AddQuad(place, startCap, startCap, line_.color);
  AddQuad(place, {-overlap, -edge, length + 2 * overlap, 2 * edge}, {0, -edge, 0, 2 * edge}, line_.color);
  if (hasEndCap) AddQuad(place, {length, -edge, edge, 2 * edge}, half, line_.color);
}

// The piece of the round corner that lies outside of both lines.
void PaintQueue::AddBend(Vec2 before, Vec2 after) {
  if (before.Dot(after) <= 0) return;  // the end cap covers it
  const float side = before.Cross(after) > 0 ? -1.0f : 1.0f, radius = line_.radius, edge = 1 + Room / radius;
  const auto across = [&](Vec2 way) { return Vec2{-way.y, way.x} * (side * edge); };
  const Vec2 from = across(before), to = across(after), middle = (from + to) / 2;
  const Vec2 corner = middle * (edge * edge / middle.SquaredLength());
  Quad quad;
  const Vec2 places[] = {{}, from, corner, to};
  for (std::size_t i = 0; i < 4; ++i) quad[i] = {line_.end + places[i] * radius, places[i], line_.color};
  Add(quad);
}

}  // namespace Engine
