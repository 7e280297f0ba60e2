#pragma once
#include <functional>
#include <string>

#include "Skeleton/SkeletonData.h"
#include "Storage/JsonValue.h"

namespace Engine {

// Reads animations once bones, slots and skins are known.
class AnimationReader {
 public:
  // `events` tells what each event carries unless a key says otherwise.
  AnimationReader(const SkeletonData& data, const JsonValue::Object& events);

  Animation Read(const std::string& name, const JsonValue& json);

 private:
  void ReadBones(const JsonValue::Object& bones);
  void ReadSlots(const JsonValue::Object& slots);
  void ReadSlotTimeline(const std::string& kind, const JsonValue::Array& keys, int slot);
  // `component` is the value's number in keys that hold several.
  void ReadValues(const JsonValue::Array& keys, int index, Property property, const char* member,
                  std::size_t component);
  void ReadColors(const JsonValue::Array& keys, int slot, Property property, std::size_t component);
  void ReadChannel(const JsonValue::Array& keys, int index, Property property, std::size_t component,
                   const std::function<float(const JsonValue&)>& valueOf);
  void ReadAttachments(const JsonValue::Array& keys, int slot);
  void ReadDeforms(const JsonValue::Object& skins);
  void ReadDeform(const JsonValue::Array& keys, int slot, const VertexAttachment& attachment);
  void ReadDrawOrder(const JsonValue::Array& keys);
  void ReadEvents(const JsonValue::Array& keys);
  float TimeOf(const JsonValue& key, float earliest);
  void LeaveOut(const std::string& timeline) const;

  const SkeletonData& data_;
  NamedList<AnimationEvent> events_;
  Animation animation_;
};

}  // namespace Engine
