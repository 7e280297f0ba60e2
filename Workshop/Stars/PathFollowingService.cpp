#include "Workshop/Stars/PathFollowingService.h"

#include "App/Modes/StarsDrawing/Game/Paths/PathLengths.h"
#include "Scene/Templates.h"

namespace Workshop {

using namespace App::StarsDrawing;

void PathFollowingService::FollowPath(const FollowPathRequest& request) {
  const SkeletonPath path(*request.characterRig, request.pathName);
  const PathLengths lengths(path);
  if (lengths.Total() <= 0) return;
  const int steps = std::max(1, int(std::nearbyint(lengths.Total() / request.spacing)));
  const int copies = path.IsPathClosed() ? steps : steps + 1;
  FollowedPath& followed = _paths.emplace_back(FollowedPath{path, request.orientToPathDirection, {}});
  for (int i = 0; i < copies; ++i)
    followed.tasks.push_back({Templates::Current().Instantiate(request.templateName, *request.parent),
                              lengths.PlaceAt(lengths.Total() * float(i) / float(steps))});
  Place(followed);
  request.characterRig->updateComplete.Remove(*this, &PathFollowingService::HandleUpdateComplete);
  request.characterRig->updateComplete.Add(*this, &PathFollowingService::HandleUpdateComplete);
}

void PathFollowingService::HandleUpdateComplete() {
  for (FollowedPath& followed : _paths) {
    followed.path.UpdateWorldVertices();
    Place(followed);
  }
}

void PathFollowingService::Place(const FollowedPath& followed) {
  for (const FollowTask& task : followed.tasks) {
    if (!task.follower) continue;
    Transform& place = task.follower->Place();
    place.SetPosition(followed.path.PointAt(task.place));
    const Vec2 direction = followed.path.DirectionAt(task.place);
    if (followed.orientToPathDirection && direction != Vec2{})
      place.SetRotation(std::atan2(direction.y, direction.x) * 180 / Pi);
  }
}

}  // namespace Workshop
