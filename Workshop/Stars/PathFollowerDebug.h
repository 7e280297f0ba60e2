#pragma once
#include "Workshop/Stars/PathFollowingService.h"

namespace Workshop {

using namespace Engine;

// Shows how things keep to the paths of a character.
class PathFollowerDebug : public Component {
 public:
  Required<SkeletonAnimation> _skeletonAnimation{*this, "_skeletonAnimation"};
  std::vector<std::string> _pathNames;
  std::string _objectToSpawn;  // a template
  float _spacing = 1;          // units
  bool _orientToPathDirection = true;

  void OnStart() override {
    for (const std::string& name : _pathNames)
      _services.emplace_back().FollowPath({.Template = _objectToSpawn,
                                           .Parent = Object(),
                                           .Spacing = _spacing,
                                           .OrientToPathDirection = _orientToPathDirection,
                                           .CharacterRig = *_skeletonAnimation,
                                           .PathName = name});
  }

 private:
  std::list<PathFollowingService> _services;
};

}  // namespace Workshop
