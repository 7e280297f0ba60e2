#pragma once
#include <vector>

#include "Graphics/DrawList.h"
#include "Graphics/PixelArea.h"
#include "Painting/PaintCommand.h"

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
    bool isOpaque = false;
    bool operator==(const Kind&) const = default;
  };
  static Kind KindOf(const PaintCommand& command);

  bool IsEmpty() const { return list_.IsEmpty() && lines_.empty(); }
  bool Takes(const Kind& kind) const { return IsEmpty() || kind == look_.kind; }

  void Add(const PaintCommand& command, const Affine& worldToPixels, const Affine& pixelsToTiles,
           const PaintGround& ground);
  PixelArea Close();  // to be called before Draw: the area that this changes, also beyond the surface
  void Draw(RenderTarget& target) { list_.Draw(target); }
  bool TryPaintInMemory(RenderTarget& surface) const;  // in place of drawing and merging
  void PrepareMerge(Material& material) const;
  void Clear();

 private:
  struct Look {
    Kind kind;
    PaintGround ground;
    Shared<Texture> shape, tile, mask;
    Affine toPixels;           // from the world
    Affine toTile, toMask;     // from pixels
    bool isStretched = false;  // a round tip isn't round in pixels
    bool IsBareRound() const { return !shape && !tile && !mask && !isStretched; }
    bool operator==(const Look&) const = default;
  };
  struct Line {  // in the world; it may still go on
    Vec2 start, end, direction;
    float radius = 0;
    Color color;
    Affine mirror;
    bool isJoined = false;  // goes on from one that was drawn
    bool IsFollowedBy(Vec2 place, float width) const;
  };
  bool KeepsLook(const PaintCommand& command, const Affine& toPixels, const PaintGround& ground) const;
  // None for a mask that is flat.
  static std::optional<Look> LookOf(const PaintCommand& command, const Affine& toPixels,
                                    const Affine& pixelsToTiles, const PaintGround& ground);
  void Use(const Look& look);
  static void Prepare(Material& material, const Look& look);
  static void SetGround(Material& material, const Look& look);
  void AddQuad(const Affine& place, const Rect& area, const Rect& uv, Color color);
  void AddOval(const Affine& place, Color color);
  void AddRound(const PaintCommand& command, Color color);
  void Add(const Quad& quad);

  // Dots and lines that follow each other closely are drawn as one bent line, each pixel once. The stamps
  // of mirrored copies come by turns, so each copy has a line of its own.
  void DrawOutTo(Line& line, Vec2 end);
  void CloseLines();
  void AddLine(const Line& line, bool hasEndCap);
  void AddBend(const Line& line, Vec2 after);

  DrawList list_;
  Look look_;
  struct Style {
    Look look;
    bool isPrepared = false;
    Shared<Material> material = MakeShared<Material>();
  };
  std::vector<Style> styles_;  // those of the last flush are used again
  std::size_t usedStyles_ = 0;
  std::vector<Line> lines_;  // of one colour
  float pixel_ = 1;          // its longer side, in the world
};

}  // namespace Engine
