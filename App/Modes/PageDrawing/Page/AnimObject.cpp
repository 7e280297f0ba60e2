#include "App/Modes/PageDrawing/Page/AnimObject.h"

#include "Motion/ObjectTweens.h"

namespace App::PageDrawing {
namespace {

constexpr const char *Action = "action", *Idle = "idle";
constexpr float NoRestartBefore = 0.5f;

}  // namespace

AnimObject::AnimObject(SceneObject& parent, const std::string& name, std::shared_ptr<SkeletonAsset> asset,
                       int order) {
  loadedPage_ = asset->PrimaryMaterial()->GetTexture();
  spine_ = parent.AddChild(name).AddComponent<SkeletonAnimation>();
  spine_->SetAsset(asset);
  spine_->Advance(0);
  renderer().material = asset->PrimaryMaterial()->Copy();
  renderer().SetSortingOrder(order);
}

std::optional<Vec2> AnimObject::FindBone(const std::string& name) const {
  const Bone* bone = spine_->GetSkeleton().FindBone(name);
  return bone ? std::optional(bone->WorldPosition()) : std::nullopt;
}

void AnimObject::ShowPainted(const Piece& piece) {
  for (Slot& slot : spine_->GetSkeleton().Slots()) {
    const Attachment* shown = slot.Shown();
    if (!shown || (shown->name != piece.AttKey && shown->name != piece.Mask->AttKey)) continue;
    slot.SetAttachment(spine_->GetSkeleton().FindAttachment(slot.Index(), piece.Mask->AttKey));
    return;
  }
}

void AnimObject::Stand(Vec2 place, Vec2 scale) {
  spine_->Place().SetPosition(place);
  spine_->Place().SetLocalScale(scale);
}

void AnimObject::Hide() {
  spine_->State().SetAnimation(0, Idle, false);
  spine_->Object().SetActive(false);
}

void AnimObject::Play() {
  Show();
  const auto playing = spine_->State().Current(0);
  if (playing && playing->Name() == Action && playing->AnimationTime() < NoRestartBefore) return;
  const auto entry = spine_->State().SetAnimation(0, Action, false);
  entry->Completed.Add(*this, &AnimObject::HandleComplete);
  spine_->GetSkeleton().color = White;
}

void AnimObject::HandleComplete(TrackEntry& entry) {
  entry.Completed.Remove(*this, &AnimObject::HandleComplete);
  ActionAnimationComplete();
  if (spine_) spine_->State().SetAnimation(0, Idle, true);
}

float AnimObject::Duration() const { return spine_->GetSkeleton().Data().GetAnimation(Action).duration; }

Task<> AnimObject::PumpAsync(float pumpScale, float pumpDuration, CancellationToken token) {
  SceneObject& object = spine_->Object();
  Sequence pump(object);
  pump.Append(ScaleTo(object, pumpScale, pumpDuration / 2))
      .Append(ScaleTo(object, AnimationScale, pumpDuration / 2));
  pump.Ease(Ease::OutSine);
  co_await pump.End(token);
}

void AnimObject::Destroy() {
  if (spine_) spine_->Object().Destroy();
  spine_ = nullptr;
}

}  // namespace App::PageDrawing
