#pragma once
#include <optional>

#include "App/Game/Effects/CharacterAnimator.h"
#include "App/Modes/Characters/Page/Piece.h"
#include "Async/Task.h"
#include "Skeleton/SkeletonAnimation.h"

namespace App::Characters {

// A character that comes alive, in the child's colours.
class LivingCharacter : public Game::IAnimatedCharacter {
 public:
  Event<> actionAnimationComplete;
  Vec2 animationPosition, animationScale{1, 1};  // on its stage

  LivingCharacter(SceneObject& parent, const std::string& name, std::shared_ptr<SkeletonAsset> asset,
                  int order);
  ~LivingCharacter() override { Destroy(); }

  // The atlas page: as it is now, and as it was loaded.
  Shared<Texture> Page() const { return renderer().material->GetTexture(); }
  const Shared<Texture>& LoadedPage() const { return _loadedPage; }
  void ApplyAll(Shared<Texture> page) { renderer().material->SetTexture(std::move(page)); }

  Pieces Parse() const { return ReadPieces(_figure->GetSkeleton()); }
  SceneObject& Object() const { return _figure->Object(); }
  std::optional<Vec2> FindBone(const std::string& name) const;  // where it is
  // Shows the piece's painted line in place of the way to trace.
  void ShowPainted(const Piece& piece);

  void ApplyOriginalParameters() { Stand({}, {1, 1}); }
  void ApplyAnimationParameters() { Stand(animationPosition, animationScale); }
  void Show() { _figure->Object().SetActive(true); }
  void Hide();
  void Play() override;
  float Duration() const override;
  Vec2 Size() const { return renderer().Bounds().Size(); }
  // All places that its action leads to, in its own units.
  Rect ReachOfAction() const;
  Task<> PumpAsync(float pumpScale, float pumpDuration, CancellationToken token);
  void Destroy();

 private:
  SkeletonRenderer& renderer() const { return _figure->GetRenderer(); }
  void Stand(Vec2 place, Vec2 scale);
  void HandleComplete(TrackEntry& entry);

  Ref<SkeletonAnimation> _figure;
  Shared<Texture> _loadedPage;
};

}  // namespace App::Characters
