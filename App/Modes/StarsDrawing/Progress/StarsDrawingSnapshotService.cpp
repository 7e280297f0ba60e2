#include "App/Modes/StarsDrawing/Progress/StarsDrawingSnapshotService.h"

#include "App/Painting/Progress/TakePhoto.h"

namespace App::StarsDrawing {

using namespace Engine;

Image StarsDrawingSnapshotService::GetSnapshot(const std::string&, SceneObject&) {
  constexpr int SizeOfIcon = 512;
  RenderTarget target(SizeOfIcon, SizeOfIcon);
  return Painting::TakePhoto(_snapshotCamera, target);
}

}  // namespace App::StarsDrawing
