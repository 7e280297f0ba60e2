#include "Skeletons/PackedSkeleton.h"

#include <algorithm>
#include <cmath>
#include <nlohmann/json.hpp>
#include <numbers>
#include <stdexcept>

using Json = nlohmann::ordered_json;

namespace {

double Bezier(double t, double p0, double p1, double p2, double p3) {
  const double u = 1 - t;
  return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
}

// The value at a time between two keys, along the curve of the first.
double Between(const Json& from, const Json& to, const char* value, double otherwise, int channel,
               double time) {
  const double t0 = from.value("time", 0.0), t1 = to.value("time", 0.0);
  const double v0 = from.value(value, otherwise), v1 = to.value(value, otherwise);
  if (!from.contains("curve")) return v0 + (v1 - v0) * (time - t0) / (t1 - t0);
  const Json& curve = from["curve"];
  if (curve.is_string()) return v0;
  double low = 0, high = 1;
  for (int i = 0; i < 24; ++i) {
    const double middle = (low + high) / 2;
    const bool before = Bezier(middle, t0, curve[channel * 4], curve[channel * 4 + 2], t1) < time;
    (before ? low : high) = middle;
  }
  return Bezier(low, v0, curve[channel * 4 + 1], curve[channel * 4 + 3], v1);
}

const Json* Find(const Json& json, std::initializer_list<std::string> path) {
  const Json* at = &json;
  for (const std::string& name : path) {
    if (!at->contains(name)) return nullptr;
    at = &(*at)[name];
  }
  return at;
}

// The last key at or before a time, or none.
const Json* KeyAt(const Json* timeline, double time) {
  const Json* found = nullptr;
  if (timeline)
    for (const Json& key : *timeline)
      if (key.value("time", 0.0) <= time + 1e-6) found = &key;
  return found;
}

double Value(const Json* timeline, const char* value, double otherwise, int channel, double time) {
  if (!timeline || timeline->empty()) return otherwise;
  const Json* key = KeyAt(timeline, time);
  if (!key) return otherwise;
  const std::size_t next = key - &timeline->front() + 1;
  if (next >= timeline->size()) return key->value(value, otherwise);
  return Between(*key, (*timeline)[next], value, otherwise, channel, time);
}

double LastTime(const Json& json) {
  double last = 0;
  if (json.is_object() && json.contains("time")) last = json["time"];
  if (json.is_structured())
    for (const Json& part : json) last = std::max(last, LastTime(part));
  return last;
}

void ReadColour(const Json* timeline, double time, double (&colour)[4]) {
  const Json* key = KeyAt(timeline, time);
  if (!key) return;
  const std::size_t next = key - &timeline->front() + 1;
  const Json& to = next < timeline->size() ? (*timeline)[next] : *key;
  const double t0 = key->at("time"), t1 = to.at("time");
  const double part = t1 > t0 ? (time - t0) / (t1 - t0) : 0;
  for (int i = 0; i < 4; ++i) {
    auto channel = [&](const Json& json) {
      return std::stoi(json.at("color").get<std::string>().substr(2 * i, 2), nullptr, 16) / 255.0;
    };
    colour[i] = channel(*key) + (channel(to) - channel(*key)) * part;
  }
}

std::vector<std::size_t> DrawOrder(const Json& json, const std::string& animation, double time) {
  const Json& slots = json["slots"];
  std::vector<std::size_t> order(slots.size());
  for (std::size_t i = 0; i < order.size(); ++i) order[i] = i;
  const Json* key = KeyAt(Find(json, {"animations", animation, "drawOrder"}), time);
  if (!key || !key->contains("offsets")) return order;
  std::vector<std::size_t> moved(slots.size(), slots.size());
  for (const Json& offset : (*key)["offsets"]) {
    const auto slot =
        std::find_if(slots.begin(), slots.end(), [&](const Json& s) { return s["name"] == offset["slot"]; });
    const std::size_t index = slot - slots.begin();
    moved.at(index + offset["offset"].get<int>()) = index;
    order.erase(std::find(order.begin(), order.end(), index));
  }
  for (std::size_t& place : moved)
    if (place == slots.size()) place = order.front(), order.erase(order.begin());
  return moved;
}

}  // namespace

Matrix Matrix::operator*(const Matrix& inner) const {
  return {a * inner.a + b * inner.c, a * inner.b + b * inner.d,     c * inner.a + d * inner.c,
          c * inner.b + d * inner.d, a * inner.x + b * inner.y + x, c * inner.x + d * inner.y + y};
}

Matrix Matrix::Inverse() const {
  const double size = a * d - b * c;
  return {d / size, -b / size, -c / size, a / size, (b * y - d * x) / size, (c * x - a * y) / size};
}

void Matrix::Apply(double& px, double& py) const {
  const double before = px;
  px = a * px + b * py + x;
  py = c * before + d * py + y;
}

Matrix BonePose::Local() const {
  const double degree = std::numbers::pi / 180;
  const double alongX = (rotation + shearX) * degree, alongY = (rotation + 90 + shearY) * degree;
  return {std::cos(alongX) * scaleX,
          std::cos(alongY) * scaleY,
          std::sin(alongX) * scaleX,
          std::sin(alongY) * scaleY,
          x,
          y};
}

PackedSkeleton::PackedSkeleton(const Json& json) : json_(json) {
  for (const Json& bone : json.at("bones")) {
    parents_.push_back(bone.contains("parent") ? FindBone(bone["parent"]) : -1);
    names_.push_back(bone.at("name"));
    setup_.push_back({.rotation = bone.value("rotation", 0.0),
                      .x = bone.value("x", 0.0),
                      .y = bone.value("y", 0.0),
                      .scaleX = bone.value("scaleX", 1.0),
                      .scaleY = bone.value("scaleY", 1.0)});
  }
}

int PackedSkeleton::FindBone(const std::string& name) const {
  const auto found = std::find(names_.begin(), names_.end(), name);
  if (found == names_.end()) throw std::runtime_error("there is no bone \"" + name + "\"");
  return static_cast<int>(found - names_.begin());
}

double PackedSkeleton::Duration(const std::string& animation) const {
  const Json* found = Find(json_, {"animations", animation});
  if (!found) throw std::runtime_error("there is no animation \"" + animation + "\"");
  return LastTime(*found);
}

std::vector<BonePose> PackedSkeleton::Pose(const std::string& animation, double time) const {
  std::vector<BonePose> pose = setup_;
  for (std::size_t i = 0; i < pose.size(); ++i) {
    const Json* bone = Find(json_, {"animations", animation, "bones", names_[i]});
    if (!bone) continue;
    auto value = [&](const char* timeline, const char* name, double otherwise, int channel) {
      return Value(Find(*bone, {timeline}), name, otherwise, channel, time);
    };
    pose[i].rotation += value("rotate", "value", 0, 0);
    pose[i].x += value("translate", "x", 0, 0);
    pose[i].y += value("translate", "y", 0, 1);
    pose[i].scaleX *= value("scale", "x", 1, 0);
    pose[i].scaleY *= value("scale", "y", 1, 1);
    pose[i].shearX += value("shear", "x", 0, 0);
    pose[i].shearY += value("shear", "y", 0, 1);
  }
  return pose;
}

std::vector<Matrix> PackedSkeleton::World(const std::vector<BonePose>& pose) const {
  std::vector<Matrix> world;
  for (std::size_t i = 0; i < pose.size(); ++i)
    world.push_back(parents_[i] < 0 ? pose[i].Local() : world[parents_[i]] * pose[i].Local());
  return world;
}

std::vector<DrawnPart> PackedSkeleton::Parts(const std::string& animation, double time) const {
  std::vector<DrawnPart> parts;
  for (std::size_t index : DrawOrder(json_, animation, time)) {
    const Json& slot = json_["slots"][index];
    const std::string name = slot["name"];
    const Json* shown = slot.contains("attachment") ? &slot["attachment"] : nullptr;
    if (const Json* key = KeyAt(Find(json_, {"animations", animation, "slots", name, "attachment"}), time))
      shown = &(*key)["name"];
    if (!shown || shown->is_null()) continue;
    const Json& attachment = json_["skins"][0]["attachments"][name].at(shown->get<std::string>());
    if (attachment.value("type", "region") != "region") continue;
    DrawnPart part{.region = attachment.value("path", shown->get<std::string>()),
                   .bone = FindBone(slot["bone"])};
    part.place = {attachment["width"].get<double>() * attachment.value("scaleX", 1.0),
                  0,
                  0,
                  attachment["height"],
                  attachment["x"],
                  attachment["y"]};
    ReadColour(Find(json_, {"animations", animation, "slots", name, "rgba"}), time, part.colour);
    parts.push_back(part);
  }
  return parts;
}
