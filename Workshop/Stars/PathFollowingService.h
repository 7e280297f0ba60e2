#pragma once
#include <list>

#include "App/Modes/StarsDrawing/Game/Paths/SkeletonPath.h"
#include "Scene/SceneObject.h"

namespace Workshop {

using namespace Engine;

// Copies of a template along a path of a character.
struct FollowPathRequest {
  std::string templateName;
  Ref<SceneObject> parent;  // of the copies
  float spacing = 0;        // units, as close as whole steps allow
  bool orientToPathDirection = false;
  Ref<SkeletonAnimation> characterRig;
  std::string pathName;
};

// Keeps things on their places on a path while the character moves, for as long as the service lives.
class PathFollowingService : public Tracked {
 public:
  void FollowPath(const FollowPathRequest& request);

 private:
  struct FollowTask {
    Ref<SceneObject> follower;
    App::StarsDrawing::PathPointMetadata place;
  };
  struct FollowedPath {
    App::StarsDrawing::SkeletonPath path;
    bool orientToPathDirection;
    std::vector<FollowTask> tasks;
  };

  void HandleUpdateComplete();
  static void Place(const FollowedPath& followed);

  std::list<FollowedPath> _paths;
};

}  // namespace Workshop
