#include "Painting/PaintQueue.h"

#include <utility>

#include "Painting/PaintInMemory.h"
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

// How far a map stretches the plane: in the direction where it does so least, and in the other one.
struct Stretch {
  float least = 1, most = 1;
  explicit Stretch(const Affine& map) {
    const float turned = Vec2{map.a + map.d, map.b - map.c}.Length() / 2;
    const float mirrored = Vec2{map.a - map.d, map.b + map.c}.Length() / 2;
    most = turned + mirrored;
    least = std::abs(turned - mirrored);
  }
  bool IsEven() const { return most <= 1.01f * least; }
};

float StrengthOf(const PaintCommand& command) {
  return command.opacity * (command.blend == PaintBlend::Normal ? command.color.a : 1.0f);
}

}  // namespace

PaintQueue::Kind PaintQueue::KindOf(const PaintCommand& command) {
  return {command.blend, command.blend == PaintBlend::Replace ? command.color.a : 1.0f,
          !command.shape && StrengthOf(command) >= 1};
}

void PaintQueue::Clear() {
  list_.Clear();
  usedStyles_ = 0;
  lines_.clear();
}

PixelArea PaintQueue::Close() {
  CloseLines();
  if (list_.IsEmpty()) return {};
  Vec2 min = list_.Data().vertices.front().position, max = min;
  for (const Vertex& corner : list_.Data().vertices) {
    min = {std::min(min.x, corner.position.x), std::min(min.y, corner.position.y)};
    max = {std::max(max.x, corner.position.x), std::max(max.y, corner.position.y)};
  }
  return PixelArea::Covering(Rect::FromCorners(min, max));
}

bool PaintQueue::TryPaintInMemory(RenderTarget& surface) const {
  if (!PaintShaders::Current().paintsInMemory || usedStyles_ > 1) return false;
  if (!look_.IsBareRound() || look_.kind.blend != PaintBlend::Normal || look_.ground.localMask) return false;
  return Engine::TryPaintInMemory(list_.Data(), surface);
}

void PaintQueue::Add(const PaintCommand& command, const Affine& toPixels, const Affine& pixelsToTiles,
                     const PaintGround& ground) {
  if (!KeepsLook(command, toPixels, ground)) {
    const std::optional<Look> look = LookOf(command, toPixels, pixelsToTiles, ground);
    if (!look) return;
    Use(*look);
  }
  const Color color = command.color.WithAlpha(StrengthOf(command));
  if (command.shape) return AddQuad(command.Place(), {-1, -1, 2, 2}, {0, 0, 1, 1}, color);
  if (command.scale.x != command.scale.y) return AddOval(command.Place(), color);
  AddRound(command, color);
}

// The short way for the many dabs of a plain round tip.
bool PaintQueue::KeepsLook(const PaintCommand& command, const Affine& toPixels,
                           const PaintGround& ground) const {
  if (usedStyles_ == 0 || !look_.IsBareRound()) return false;
  if (command.shape || command.tile || command.mask || command.scale.x != command.scale.y) return false;
  return KindOf(command) == look_.kind && toPixels == look_.toPixels && ground == look_.ground;
}

std::optional<PaintQueue::Look> PaintQueue::LookOf(const PaintCommand& command, const Affine& toPixels,
                                                   const Affine& pixelsToTiles, const PaintGround& ground) {
  const PaintMask* mask = command.mask.Get();
  const bool hasMask = mask && mask->texture;
  Look look{.kind = KindOf(command),
            .ground = ground,
            .shape = command.shape,
            .tile = command.tile,
            .mask = hasMask ? mask->texture : nullptr,
            .toPixels = toPixels};
  look.isStretched = !command.shape && (command.scale.x != command.scale.y || !Stretch(toPixels).IsEven());
  if (command.tile) {
    const float size = 1 / command.tileScale;
    const Vec2 tile = command.tile->Size();
    look.toTile = Affine{size / tile.x, 0, 0, size / tile.y, 0, 0} * pixelsToTiles;
  }
  if (hasMask) {
    const auto toMask = mask->WorldToUV(), toWorld = toPixels.Inverse();
    if (!toMask || !toWorld) return std::nullopt;
    look.toMask = *toMask * *toWorld;
  }
  return look;
}

void PaintQueue::Use(const Look& look) {
  if (usedStyles_ > 0 && look == look_) return;
  CloseLines();
  look_ = look;
  pixel_ = 1 / std::max(Stretch(look.toPixels).least, 1e-5f);
  if (usedStyles_ == styles_.size()) styles_.emplace_back();
  Style& style = styles_[usedStyles_++];
  if (style.look == look && style.isPrepared) return;
  style.look = look;
  style.isPrepared = true;
  Prepare(*style.material, look);
}

void PaintQueue::Prepare(Material& material, const Look& look) {
  const bool isDirect = PaintShaders::Current().isDirect;
  material.SetShader(PaintShaders::Stamp(
      {bool(look.shape), bool(look.tile), bool(look.mask), isDirect, isDirect && look.ground.localMask,
       isDirect && look.kind.blend == PaintBlend::Initial, look.isStretched}));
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
  material.SetFloat("_IsOpaque", look.kind.isOpaque);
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
  Add(MakeQuad(look_.toPixels * place, area, uv, color));
}

void PaintQueue::Add(const Quad& quad) {
  list_.AddQuad(quad, {look_.shape.Get(), styles_[usedStyles_ - 1].material.Get()});
}

void PaintQueue::AddOval(const Affine& place, Color color) {
  const float edge = 1 + Room / std::max(Stretch(look_.toPixels * place).least, 0.5f);
  const Rect area{-edge, -edge, 2 * edge, 2 * edge};
  AddQuad(place, area, area, color);
}

void PaintQueue::AddRound(const PaintCommand& command, Color color) {
  const Vec2 start = command.mirror.Point(command.position);
  const Vec2 end = command.mirror.Point(command.endPosition.value_or(command.position));
  const float radius = command.radius * std::abs(command.scale.x);
  if (!lines_.empty() && (color.a < 1 || color != lines_.front().color)) CloseLines();
  const auto last = std::ranges::find(lines_, command.mirror, &Line::mirror);
  const bool isNew = last == lines_.end();
  if (!isNew && last->IsFollowedBy(start, radius)) return DrawOutTo(*last, end);
  if (!isNew) AddLine(*last, true);
  Line& line = isNew ? lines_.emplace_back() : *last;
  line = {start, end, (end - start).Normalized(), radius, color, command.mirror, false};
}

bool PaintQueue::Line::IsFollowedBy(Vec2 place, float width) const {
  return std::abs(width - radius) <= 1e-3f * width && Distance(end, place) <= LongestGap * width;
}

void PaintQueue::DrawOutTo(Line& line, Vec2 end) {
  const Vec2 way = (end - line.end).Normalized();
  if (way == Vec2()) return;
  const bool isDot = line.start == line.end;
  const float aside = line.direction.Cross(end - line.start);
  if (isDot) line.direction = way;
  if (isDot || (std::abs(aside) < Straight * pixel_ && line.direction.Dot(way) > 0)) {
    line.end = end;
    return;
  }
  AddLine(line, line.direction.Dot(way) <= 0);
  AddBend(line, way);
  line.start = std::exchange(line.end, end);
  line.direction = way;
  line.isJoined = true;
}

void PaintQueue::CloseLines() {
  for (const Line& line : lines_) AddLine(line, true);
  lines_.clear();
}

// Adds the line in three parts. Their uv is the way from the line's middle, counted in radii.
void PaintQueue::AddLine(const Line& line, bool hasEndCap) {
  const float radius = std::max(line.radius, 1e-3f * pixel_);
  const float length = Distance(line.start, line.end) / radius, edge = 1 + Room * pixel_ / radius;
  const Affine place = Affine::Of(line.start, AngleOf(line.direction), {radius, radius});
  const Rect dot{-edge, -edge, 2 * edge, 2 * edge};
  if (length == 0) return AddQuad(place, dot, dot, line.color);
  const Rect half{0, -edge, edge, 2 * edge}, startCap{-edge, -edge, edge, 2 * edge};
  const float overlap = line.color.a >= 1 ? Overlap * pixel_ / radius : 0;
  if (!line.isJoined) AddQuad(place, startCap, startCap, line.color);
  AddQuad(place, {-overlap, -edge, length + 2 * overlap, 2 * edge}, {0, -edge, 0, 2 * edge}, line.color);
  if (hasEndCap) AddQuad(place, {length, -edge, edge, 2 * edge}, half, line.color);
}

// The piece of the round corner that lies outside of both lines.
void PaintQueue::AddBend(const Line& line, Vec2 after) {
  const Vec2 before = line.direction;
  if (before.Dot(after) <= 0) return;  // the end cap covers it
  const float side = before.Cross(after) > 0 ? -1.0f : 1.0f, edge = 1 + Room * pixel_ / line.radius;
  const auto across = [&](Vec2 way) { return Vec2{-way.y, way.x} * (side * edge); };
  const Vec2 from = across(before), to = across(after), middle = (from + to) / 2;
  const Vec2 corner = middle * (edge * edge / middle.SquaredLength());
  Quad quad;
  const Vec2 places[] = {{}, from, corner, to};
  for (std::size_t i = 0; i < 4; ++i)
    quad[i] = {look_.toPixels.Point(line.end + places[i] * line.radius), places[i], line.color};
  Add(quad);
}

}  // namespace Engine
