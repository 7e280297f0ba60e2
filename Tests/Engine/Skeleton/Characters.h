#pragma once
#include <memory>
#include <string>

#include "Skeleton/SkeletonData.h"

namespace Engine::Tests {

inline const char* const SmallAtlas = R"(page.png
size: 200, 100
filter: Linear, Linear
body
bounds: 0, 0, 40, 20
cut
bounds: 50, 10, 10, 20
offsets: 5, 0, 20, 40
rotate: 90
hat
  rotate: false
  xy: 100, 0
  size: 10, 10
  orig: 10, 10
  offset: 0, 0
  index: -1
)";

// A body on a root, a hat on a head, a path, a soft mesh between two bones, and animations of all kinds.
inline const char* const SmallSkeleton = R"({
"skeleton": {"spine": "4.1", "width": 40, "height": 20},
"bones": [{"name": "root"},
          {"name": "head", "parent": "root", "x": 100, "rotation": 90, "length": 50},
          {"name": "tip", "parent": "head", "x": 100}],
"slots": [{"name": "body", "bone": "root", "attachment": "body"},
          {"name": "hat", "bone": "head", "color": "ff800080", "attachment": "hat"},
          {"name": "soft", "bone": "tip", "attachment": "soft"},
          {"name": "path", "bone": "root"}],
"skins": [
  {"name": "default", "attachments": {
    "body": {"body": {"width": 40, "height": 20}, "other": {"path": "hat", "x": 10, "rotation": 90}, "cut": {}},
    "hat": {"hat": {"x": 10}},
    "soft": {"soft": {"type": "mesh", "path": "hat", "uvs": [0, 1, 1, 1, 1, 0], "triangles": [0, 1, 2],
                      "vertices": [1, 0, 0, 0, 1,  2, 0, 0, 0, 0.5, 2, 0, 0, 0.5,  1, 2, 5, 0, 1]},
             "twin": {"type": "linkedmesh", "path": "hat", "parent": "soft"}},
    "path": {"path": {"type": "path", "closed": true, "vertexCount": 6, "lengths": [100, 200],
                      "vertices": [-10, 0, 0, 0, 10, 0, 90, 0, 100, 0, 110, 0]}}}},
  {"name": "party", "attachments": {
    "soft": {"copy": {"type": "linkedmesh", "path": "cut", "parent": "soft"}}}}],
"events": {"sound": {"string": "step", "int": 3}},
"animations": {
  "turn": {
    "bones": {"head": {"rotate": [{"curve": "stepped"}, {"time": 0.5, "value": 90}, {"time": 1, "value": 180}],
                       "translate": [{"x": 0}, {"time": 1, "x": 50, "y": 100}],
                       "scale": [{"x": 2, "y": 2}]}},
    "slots": {"hat": {"rgba": [{"color": "00000000"}, {"time": 1, "color": "ffffffff"}],
                      "attachment": [{"time": 0.5, "name": null}]}},
    "drawOrder": [{"time": 0.5, "offsets": [{"slot": "body", "offset": 2}]}],
    "events": [{"name": "sound"}, {"time": 0.5, "name": "sound", "string": "jump"}]},
  "bend": {
    "bones": {"head": {"translatex": [{"curve": [0.5, 0, 0.5, 100]}, {"time": 1, "value": 100}]},
              "tip": {"translate": [{"curve": [0.5, 0, 0.5, 0, 0.5, 0, 0.5, 100]}, {"time": 1, "y": 100}]}},
    "attachments": {"default": {"soft": {"soft": {"deform": [
        {}, {"time": 1, "offset": 3, "vertices": [10, 20]}]}}}}},
  "hold": {"bones": {"root": {"rotate": [{}, {"time": 0.4}]}}}}
})";

inline std::shared_ptr<const SkeletonData> ReadSmall(const std::string& json = SmallSkeleton) {
  return SkeletonData::Read(json, std::make_shared<Atlas>(Atlas::Read(SmallAtlas)), "Small");
}

}  // namespace Engine::Tests
