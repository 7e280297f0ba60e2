#include "Workshop/Stars/PathFollowingService.h"

#include "App/Modes/StarsDrawing/Game/Paths/PathLengths.h"
#include "Scene/Templates.h"

namespace Workshop {

using namespace App::StarsDrawing;

void PathFollowingService::FollowPath(const FollowPathRequest& request) {
  const SkeletonPath path(*request.CharacterRig, request.PathName);
  const PathLengths lengths(path);
  if (lengths.Total() <= 0) return;
  const int steps = std::max(1, int(std::nearbyint(lengths.Total() / request.Spacing)));
  const int copies = path.IsPathClosed() ? steps : steps + 1;
  FollowedPath& followed = _paths.emplace_back(FollowedPath{path, request.OrientToPathDirection, {}});
  for (int i = 0; i < copies; ++i)
    followed.tasks.push_back({Templates::Current().Instantiate(request.Template, *request.Parent),
                              lengths.PlaceAt(lengths.Total() * float(i) / float(steps))});
  Place(followed);
  request.CharacterRig->UpdateComplete.Remove(*this, &PathFollowingService::HandleUpdateComplete);
  request.CharacterRig->UpdateComplete.Add(*this, &PathFollowingService::HandleUpdateComplete);
}

void PathFollowingService::HandleUpdateComplete() {
  for (FollowedPath& followed : _paths) {
    followed.path.UpdateWorldVertices();
    Place(followed);
  }
}

void PathFollowingService::Place(const FollowedPath& followed) {
  for (const FollowTask& task : followed.tasks) {
    if (!task.Follower) continue;
    Transform& place = task.Follower->Place();
    place.SetPosition(followed.path.PointAt(task.place));
    const Vec2 direction = followed.path.DirectionAt(task.place);
    if (followed.OrientToPathDirection && direction != Vec2{})
      place.SetRotation(std::atan2(direction.y, direction.x) * 180 / Pi);
  }
}

}  // namespace Workshop
