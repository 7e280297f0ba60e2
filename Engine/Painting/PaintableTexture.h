#pragma once
#include "Core/Event.h"
#include "Graphics/RenderTarget.h"
#include "Painting/PaintQueue.h"
#include "Painting/PaintableSprite.h"

namespace Engine {

class PaintingState;

// A surface to paint on: the pixels of the PaintableSprite of its object. Commands are queued and reach the
// pixels once a frame (Phase::Painting), at once by ExecuteCommands, and before any camera looks.
class PaintableTexture : public Component {
 public:
  int group = 0;             // painters reach the surfaces of their group
  int undoLimit = 0;         // so many strokes at most; 0: as many as there is memory for
  bool takesStrokes = true;  // else painters only clean it, with PaintBlend::Initial

  // Until it is set, the sprite's own size. Resizing clears the surface and drops its history.
  int Width() { return CurrentTexture()->Width(); }
  int Height() { return CurrentTexture()->Height(); }
  void SetSize(int width, int height);
  void SetSizeFromSprite();

  // What it is when nothing was painted: the texture times the colour. Clear and PaintBlend::Initial bring it
  // back; until then the pixels stay as they are. On a sprite with transparency the texture needs its shape.
  void SetInitial(Color color, Shared<Texture> texture = nullptr);
  void Clear();

  // Takes part in painting while it is activated, as it is at first, and enabled.
  void Activate() { isActivated_ = true; }
  void Deactivate();
  bool TakesPaint() const;
  PaintableSprite* Sprite() const;

  const Shared<Texture>& CurrentTexture();  // the same one for life, without what is still queued
  Shared<Texture> ReadableCopy();           // with what was queued
  // Takes pixels from elsewhere, stretched over all of it. They count as unchanged, and undo ends there.
  void Load(const Texture& picture);
  void Load(const Image& picture) { Load(Texture(picture)); }

  void AddCommand(const PaintCommand& command);
  void ExecuteCommands();

  // For painters of other kinds, compute shaders too: keeps what undo needs of a part and gives the texture
  // to write to.
  Texture& WriteDirectly(const PixelArea& part);

  // Differs from what was last loaded, saved or cleared.
  bool HasChanges() const { return version_ != savedVersion_; }
  void MarkSaved() { savedVersion_ = version_; }
  void MarkUnsaved() { savedVersion_ = NoVersion; }
  // Another one after every change; undo brings the earlier one back.
  std::uint64_t Version() const { return version_; }

  // The alpha of its sprite, which holds the paint in; none when the sprite has no transparency.
  const Shared<Texture>& LocalMask();
  void DropLocalMask();  // after the sprite changed: it is made again

  // Puts the paint on its sprite; to be called again when the renderer got another sprite or material. A
  // material of one's own shows the paint if its shader has "_PaintTex" (see PaintShaders.h).
  void Show();

  Event<const PixelArea&> changed;  // pixels that may be others now

  void OnCreated() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  friend class PaintingState;

  // While this stays, as it does through a stroke, the maps needn't be worked out again.
  struct Placement {
    Affine toWorld;
    Rect localBounds;
    Vec2 pixels;
    bool operator==(const Placement&) const = default;
  };

  void Map(const PaintableSprite& sprite, const Placement& placement);
  PixelArea All() { return {0, 0, Width(), Height()}; }
  PaintingState& State() const;
  Vec2 SpriteSize() const;
  void Replaced();  // by pixels that count as unchanged
  void SetVersion(std::uint64_t version, const PixelArea& changed);
  void TakeBackVersion(std::uint64_t version);

  Shared<Texture> texture_;
  Shared<RenderTarget> target_;
  PaintGround ground_{.initialColor = Engine::Clear};
  Placement placement_;
  std::optional<Affine> toPixels_;  // from the world; none while it is flat
  Affine toTiles_;                  // from pixels
  bool isMaskKnown_ = false;
  bool isActivated_ = true;
  static constexpr std::uint64_t NoVersion = ~std::uint64_t{0};
  std::uint64_t version_ = 0, savedVersion_ = 0, lastVersion_ = 0;
  PaintQueue queue_;
  Ref<PaintingState> state_;
  mutable Ref<PaintableSprite> sprite_;
};

}  // namespace Engine
