/*
 * Shows one animated skeleton on the page, which plays "action" once when asked and then goes back
 * to a looping "idle". Play starts the action and listens to its track entry; HandleComplete tells
 * the listeners and brings the idle back. The other methods look up bones, swap attachments,
 * measure the action's reach or pump the size. After Destroy the skeleton is gone, and only
 * HandleComplete and Destroy itself check for that.
 */
#include "App/Modes/PageDrawing/Page/AnimObject.h"

#include "Motion/ObjectTweens.h"

namespace App::PageDrawing {
namespace {

constexpr const char *Action = "action", *Idle = "idle";
constexpr float NoRestartBefore = 0.5f;

}  // namespace

AnimObject::AnimObject(SceneObject& parent, const std::string& name, std::shared_ptr<SkeletonAsset> asset,
                       int order) {
  _loadedPage = asset->PrimaryMaterial()->GetTexture();
  _spine = parent.AddChild(name).AddComponent<SkeletonAnimation>();
  _spine->SetAsset(asset);
  _spine->Advance(0);
  // A copy, so that a change to this renderer's material doesn't reach the asset's own.
  renderer().material = asset->PrimaryMaterial()->Copy();
  renderer().SetSortingOrder(order);
}

std::optional<Vec2> AnimObject::FindBone(const std::string& name) const {
  const Bone* bone = _spine->GetSkeleton().FindBone(name);
  return bone ? std::optional(bone->WorldPosition()) : std::nullopt;
}

// Changes only the first slot that shows the piece's line or its mask, and gives it the mask. As
// the mask matches too, a second call changes nothing. The piece needs a Mask.
void AnimObject::ShowPainted(const Piece& piece) {
  for (Slot& slot : _spine->GetSkeleton().Slots()) {
    const Attachment* shown = slot.Shown();
    if (!shown || (shown->name != piece.AttKey && shown->name != piece.Mask->AttKey)) continue;
    slot.SetAttachment(_spine->GetSkeleton().FindAttachment(slot.Index(), piece.Mask->AttKey));
    return;
  }
}

void AnimObject::Stand(Vec2 place, Vec2 scale) {
  _spine->Place().SetPosition(place);
  _spine->Place().SetLocalScale(scale);
}

void AnimObject::Hide() {
  _spine->State().SetAnimation(0, Idle, false);
  _spine->Object().SetActive(false);
}

void AnimObject::Play() {
  Show();
  const auto playing = _spine->State().Current(0);
  if (playing && playing->Name() == Action && playing->AnimationTime() < NoRestartBefore) return;
  const auto entry = _spine->State().SetAnimation(0, Action, false);
  entry->Completed.Add(*this, &AnimObject::HandleComplete);
  _spine->GetSkeleton().color = White;
}

void AnimObject::HandleComplete(TrackEntry& entry) {
  entry.Completed.Remove(*this, &AnimObject::HandleComplete);
  ActionAnimationComplete();
  // Checked again, because a listener may have called Destroy just before.
  if (_spine) _spine->State().SetAnimation(0, Idle, true);
}

float AnimObject::Duration() const { return _spine->GetSkeleton().Data().GetAnimation(Action).duration; }

// On a skeleton of its own: nobody hears of it.
Rect AnimObject::ReachOfAction() const {
  // Joins the mesh bounds of poses 1/15 s apart. An action of 0.5 s is measured eight times, from
  // 0 to about 0.47 s; what sticks out only between two poses isn't seen.
  constexpr float Step = 1 / 15.0f;
  const auto& data = _spine->Asset()->Data();
  Skeleton skeleton(data);
  AnimationState state(data);
  state.SetAnimation(0, Action, false);
  Mesh mesh;
  std::vector<int> pages;
  std::optional<Rect> reach;
  for (float time = 0; time <= Duration(); time += Step) {
    state.Apply(skeleton);
    skeleton.UpdateWorld();
    BuildMesh(skeleton, AllSlots(skeleton), mesh, pages);
    reach = reach ? reach->Including(mesh.Bounds()) : mesh.Bounds();
    state.Advance(Step);
  }
  // Never empty: the loop runs at least once, at time 0.
  return *reach;
}

// Half the time to grow, half to shrink: with a scale of 1.2 and 0.4 s it reaches 1.2 times
// AnimationScale after 0.2 s.
Task<> AnimObject::PumpAsync(float pumpScale, float pumpDuration, CancellationToken token) {
  SceneObject& object = _spine->Object();
  Sequence pump(object);
  pump.Append(ScaleTo(object, AnimationScale * pumpScale, pumpDuration / 2))
      .Append(ScaleTo(object, AnimationScale, pumpDuration / 2));
  pump.Ease(Ease::OutSine);
  co_await pump.End(token);
}

void AnimObject::Destroy() {
  if (_spine) _spine->Object().Destroy();
  _spine = nullptr;
}

}  // namespace App::PageDrawing
