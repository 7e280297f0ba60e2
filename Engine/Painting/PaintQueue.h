#pragma once
#include <vector>

#include "Graphics/DrawList.h"
#include "Painting/PaintCommand.h"
#include "Painting/PixelBox.h"

namespace Engine {

// What a surface is without paint.
struct PaintGround {
  Vec2 size;  // pixels
  Shared<Texture> localMask, initialTexture;
  Color initialColor;
  bool operator==(const PaintGround&) const = default;
};

// The stamps that wait for the next flush of one surface, in its pixels, ready to be drawn. All of them are
// merged into the surface in the same way.
class PaintQueue {
 public:
  // What the merge needs to know.
  struct Kind {
    PaintBlend blend = PaintBlend::Normal;
    float alpha = 1;  // to replace with
    bool operator==(const Kind&) const = default;
  };
  static Kind KindOf(const PaintCommand& command);

  bool IsEmpty() const { return box_.IsEmpty(); }
  bool Takes(const Kind& kind) const { return IsEmpty() || kind == look_.kind; }
  const PixelBox& Box() const { return box_; }  // may reach beyond the surface

  void Add(const PaintCommand& command, const Affine& worldToPixels, const Affine& pixelsToTiles,
           const PaintGround& ground);
  void Draw(RenderTarget& target);
  void PrepareMerge(Material& material) const;
  void Clear();

 private:
  struct Look {
    Kind kind;
    PaintGround ground;
    Shared<Texture> shape, tile, mask;
    Affine toTile, toMask;  // from pixels
    bool operator==(const Look&) const = default;
  };
  struct Line {  // the last one, which may still go on
    Vec2 start, end, direction;
    float radius = 0;
    Color color;
    bool isOpen = false;
    bool isJoined = false;  // goes on from one that was drawn
  };
  void Use(const Look& look);
  static void Prepare(Material& material, const Look& look);
  static void SetGround(Material& material, const Look& look);
  void AddQuad(const Affine& place, const Rect& area, const Rect& uv, Color color);
  void AddShape(const Affine& place, Color color);
  void AddRound(const PaintCommand& command, const Affine& toPixels, Color color);
  void Add(const Quad& quad);

  // Dots and lines that follow each other closely are drawn as one bent line, each pixel once.
  bool Joins(Vec2 start, float radius, Color color) const;
  void DrawOutTo(Vec2 end);
  void CloseLine();
  void AddLine(bool hasEndCap);
  void AddBend(Vec2 before, Vec2 after);

  DrawList list_;
  PixelBox box_;
  Look look_;
  struct Style {
    Look look;
    bool isPrepared = false;
    Shared<Material> material = MakeShared<Material>();
  };
  std::vector<Style> styles_;  // those of the last flush are used again
  std::size_t usedStyles_ = 0;
  Line line_;
};

}  // namespace Engine
