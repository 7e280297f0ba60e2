#include "Skeleton/PoseMixer.h"

#include <algorithm>

namespace Engine {
namespace {

constexpr std::size_t Properties = std::size_t(Property::Alpha) + 1;

float& ValueOf(Skeleton& skeleton, Property property, int index) {
  if (!IsOfBone(property)) {
    auto& color = skeleton.Slots()[std::size_t(index)].color;
    float* const parts[] = {&color.r, &color.g, &color.b, &color.a};
    return *parts[int(property) - int(Property::Red)];
  }
  auto& pose = skeleton.Bones()[std::size_t(index)].pose;
  float* const parts[] = {&pose.x,      &pose.y,      &pose.rotation, &pose.scaleX,
                          &pose.scaleY, &pose.shearX, &pose.shearY};
  return *parts[int(property)];
}

float SetupOf(const Skeleton& skeleton, Property property, int index) {
  if (!IsOfBone(property)) {
    const auto& color = skeleton.Data().slots[index].color;
    const float parts[] = {color.r, color.g, color.b, color.a};
    return parts[int(property) - int(Property::Red)];
  }
  const auto& pose = skeleton.Data().bones[index].setup;
  const float parts[] = {pose.x, pose.y, pose.rotation, pose.scaleX, pose.scaleY, pose.shearX, pose.shearY};
  return parts[int(property)];
}

float ValueAt(const ValueTimeline& timeline, float time, float setup) {
  if (!timeline.channel.HasStartedAt(time)) return setup;
  const float value = timeline.channel.At(time);
  if (!IsOfBone(timeline.property)) return value;
  return IsScale(timeline.property) ? setup * value : setup + value;
}

// Rotations take the shorter way round.
float Blend(Property property, float from, float to, float weight) {
  if (weight >= 1) return to;
  const float difference = property == Property::Rotation ? std::remainder(to - from, 360.0f) : to - from;
  return from + difference * weight;
}

template <class Keys>
auto* LastAt(const Keys& keys, float time) {
  const auto next = std::ranges::upper_bound(keys, time, {}, [](const auto& key) { return key.time; });
  return next == keys.begin() ? nullptr : &*std::prev(next);
}

void BendTowards(const DeformTimeline::Shape& shape, float weight, std::vector<Vec2>& deform) {
  for (std::size_t i = 0; i < shape.shifts.size(); ++i) deform[shape.first + i] += shape.shifts[i] * weight;
}

bool Bends(const DeformTimeline& timeline, const Attachment* shown) {
  if (!shown || shown == timeline.attachment) return shown;
  const auto* mesh = dynamic_cast<const MeshAttachment*>(shown);
  return mesh && mesh->deformsWith == timeline.attachment;
}

void Arrange(const std::vector<DrawOrderChange::Place>& places, std::vector<int>& order) {
  std::vector<int> arranged(order.size(), -1);
  std::vector<bool> placed(order.size());
  for (const auto& [slot, place] : places) {
    arranged[std::size_t(place)] = slot;
    placed[std::size_t(slot)] = true;
  }
  std::size_t next = 0;
  for (auto& slot : arranged) {
    if (slot >= 0) continue;
    while (placed[next]) ++next;
    slot = int(next++);
  }
  order = std::move(arranged);
}

}  // namespace

void PoseMixer::BeginFrame(Skeleton& skeleton) {
  for (const auto& [property, index, before] : moved_)
    ValueOf(skeleton, property, index) = SetupOf(skeleton, property, index);
  for (const int slot : shown_) skeleton.Slots()[std::size_t(slot)].EndAnimation();
  for (const int slot : bent_) skeleton.Slots()[std::size_t(slot)].deform.clear();
  if (ordered_) skeleton.SetDrawOrderToSetup();
  Forget();
}

void PoseMixer::Forget() {
  moved_.clear();
  shown_.clear();
  bent_.clear();
  ordered_ = false;
}

void PoseMixer::BeginTrack() {
  trackStart_ = moved_.size();
  bentStart_ = bent_.size();
  ++track_;
}

void PoseMixer::Mix(Skeleton& skeleton, const Animation& animation, float time, float weight, bool isNewest) {
  marks_.resize(Properties * std::max(skeleton.Bones().size(), skeleton.Slots().size()));
  ++mix_;
  MixValues(skeleton, animation, time, weight);
  if (isNewest) ApplySteps(skeleton, animation, time);
  MixDeforms(skeleton, animation, time, weight);
}

PoseMixer::Mark& PoseMixer::MarkOf(Property property, int index) {
  return marks_[std::size_t(index) * Properties + std::size_t(property)];
}

void PoseMixer::MixValues(Skeleton& skeleton, const Animation& animation, float time, float weight) {
  for (const auto& timeline : animation.values) {
    const auto [property, index] = std::pair(timeline.property, timeline.index);
    float& value = ValueOf(skeleton, property, index);
    auto& mark = MarkOf(property, index);
    if (mark.track != track_) moved_.push_back({property, index, value});
    mark = {track_, mix_};
    value = Blend(property, value, ValueAt(timeline, time, SetupOf(skeleton, property, index)), weight);
  }
  for (std::size_t i = trackStart_; i < moved_.size(); ++i) {
    const auto& [property, index, before] = moved_[i];
    if (MarkOf(property, index).mix == mix_) continue;
    float& value = ValueOf(skeleton, property, index);
    value = Blend(property, value, before, weight);
  }
}

void PoseMixer::ApplySteps(Skeleton& skeleton, const Animation& animation, float time) {
  for (const auto& timeline : animation.attachments) {
    const auto* change = LastAt(timeline.changes, time);
    if (!change) continue;
    skeleton.Slots()[std::size_t(timeline.slot)].ShowForAnimation(
        skeleton.FindAttachment(timeline.slot, change->attachment));
    shown_.push_back(timeline.slot);
  }
  if (const auto* change = LastAt(animation.drawOrders, time)) {
    skeleton.SetDrawOrderToSetup();
    Arrange(change->places, skeleton.DrawOrder());
    ordered_ = true;
  }
}

void PoseMixer::MixDeforms(Skeleton& skeleton, const Animation& animation, float time, float weight) {
  for (std::size_t i = bentStart_; i < bent_.size(); ++i)
    for (auto& shift : skeleton.Slots()[std::size_t(bent_[i])].deform) shift *= 1 - weight;
  for (const auto& timeline : animation.deforms) {
    auto& slot = skeleton.Slots()[std::size_t(timeline.slot)];
    if (!timeline.progress.HasStartedAt(time) || !Bends(timeline, slot.Shown())) continue;
    if (slot.deform.empty()) bent_.push_back(timeline.slot);
    slot.deform.resize(timeline.attachment->influences.size());
    const float progress = timeline.progress.At(time);
    const auto first = std::min(std::size_t(std::max(progress, 0.0f)), timeline.shapes.size() - 1);
    const float towardsNext = progress - float(first);
    BendTowards(timeline.shapes[first], weight * (1 - towardsNext), slot.deform);
    if (first + 1 < timeline.shapes.size())
      BendTowards(timeline.shapes[first + 1], weight * towardsNext, slot.deform);
  }
}

}  // namespace Engine
