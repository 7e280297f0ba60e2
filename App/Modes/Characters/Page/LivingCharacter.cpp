#include "App/Modes/Characters/Page/LivingCharacter.h"

#include "Motion/ObjectTweens.h"

namespace App::Characters {
namespace {

constexpr const char *Action = "action", *Idle = "idle";
constexpr float NoRestartBefore = 0.5f;

}  // namespace

LivingCharacter::LivingCharacter(SceneObject& parent, const std::string& name,
                                 std::shared_ptr<SkeletonAsset> asset, int order) {
  _loadedPage = asset->PrimaryMaterial()->GetTexture();
  _figure = parent.AddChild(name).AddComponent<SkeletonAnimation>();
  _figure->SetAsset(asset);
  _figure->Advance(0);
  renderer().material = asset->PrimaryMaterial()->Copy();
  renderer().SetSortingOrder(order);
}

std::optional<Vec2> LivingCharacter::FindBone(const std::string& name) const {
  const Bone* bone = _figure->GetSkeleton().FindBone(name);
  return bone ? std::optional(bone->WorldPosition()) : std::nullopt;
}

void LivingCharacter::ShowPainted(const Piece& piece) {
  for (Slot& slot : _figure->GetSkeleton().Slots()) {
    const Attachment* shown = slot.Shown();
    if (!shown || (shown->name != piece.attKey && shown->name != piece.mask->attKey)) continue;
    slot.SetAttachment(_figure->GetSkeleton().FindAttachment(slot.Index(), piece.mask->attKey));
    return;
  }
}

void LivingCharacter::Stand(Vec2 place, Vec2 scale) {
  _figure->Place().SetPosition(place);
  _figure->Place().SetLocalScale(scale);
}

void LivingCharacter::Hide() {
  _figure->State().SetAnimation(0, Idle, false);
  _figure->Object().SetActive(false);
}

void LivingCharacter::Play() {
  Show();
  const auto playing = _figure->State().Current(0);
  if (playing && playing->Name() == Action && playing->AnimationTime() < NoRestartBefore) return;
  const auto entry = _figure->State().SetAnimation(0, Action, false);
  entry->completed.Add(*this, &LivingCharacter::HandleComplete);
  _figure->GetSkeleton().color = White;
}

void LivingCharacter::HandleComplete(TrackEntry& entry) {
  entry.completed.Remove(*this, &LivingCharacter::HandleComplete);
  actionAnimationComplete();
  if (_figure) _figure->State().SetAnimation(0, Idle, true);
}

float LivingCharacter::Duration() const {
  return _figure->GetSkeleton().Data().GetAnimation(Action).duration;
}

// Plays the action on a skeleton of its own, so that nobody sees or hears it.
Rect LivingCharacter::ReachOfAction() const {
  constexpr float Step = 1 / 15.0f;
  const auto& data = _figure->Asset()->Data();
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
  return *reach;
}

Task<> LivingCharacter::PumpAsync(float pumpScale, float pumpDuration, CancellationToken token) {
  SceneObject& object = _figure->Object();
  Sequence pump(object);
  pump.Append(ScaleTo(object, animationScale * pumpScale, pumpDuration / 2))
      .Append(ScaleTo(object, animationScale, pumpDuration / 2));
  pump.Ease(Ease::OutSine);
  co_await pump.End(token);
}

void LivingCharacter::Destroy() {
  if (_figure) _figure->Object().Destroy();
  _figure = nullptr;
}

}  // namespace App::Characters
