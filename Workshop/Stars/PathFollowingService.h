#pragma once
#include <list>

#include "App/Modes/StarsDrawing/Game/Paths/SkeletonPath.h"
#include "Scene/SceneObject.h"

namespace Workshop {

using namespace Engine;

// Copies of a template along a path of a character.
struct FollowPathRequest {
  std::string Template;
  Ref<SceneObject> Parent;  // of the copies
  float Spacing = 0;        // units, as close as whole steps allow
  bool OrientToPathDirection = false;
  Ref<SkeletonAnimation> CharacterRig;
  std::string PathName;
};

// Keeps things on their places on a path while the character moves, for as long as the service lives.
class PathFollowingService : public Tracked {
 public:
  void FollowPath(const FollowPathRequest& request);

 private:
  struct FollowTask {
    Ref<SceneObject> Follower;
    App::StarsDrawing::PathPointMetadata place;
  };
  struct FollowedPath {
    App::StarsDrawing::SkeletonPath path;
    bool OrientToPathDirection;
    std::vector<FollowTask> tasks;
  };

  void HandleUpdateComplete();
  static void Place(const FollowedPath& followed);

  std::list<FollowedPath> _paths;
};

}  // namespace Workshop
