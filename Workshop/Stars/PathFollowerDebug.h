#pragma once
#include "Workshop/Stars/PathFollowingService.h"

namespace Workshop {

using namespace Engine;

// Shows how things keep to the paths of a character.
class PathFollowerDebug : public Component {
 public:
  Required<SkeletonAnimation> skeletonAnimation{*this, "skeletonAnimation"};
  std::vector<std::string> pathNames;
  std::string objectToSpawn;  // a template
  float spacing = 1;          // units
  bool orientToPathDirection = true;

  void OnStart() override {
    for (const std::string& name : pathNames)
      _services.emplace_back().FollowPath({.templateName = objectToSpawn,
                                           .parent = Object(),
                                           .spacing = spacing,
                                           .orientToPathDirection = orientToPathDirection,
                                           .characterRig = *skeletonAnimation,
                                           .pathName = name});
  }

 private:
  std::list<PathFollowingService> _services;
};

}  // namespace Workshop
