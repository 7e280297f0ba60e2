#pragma once
#include "Graphics/Camera.h"

namespace App::Painting {

using namespace Engine;

// What the camera sees, as a picture of that size without alpha.
Image TakePhoto(Camera& camera, int width, int height);

// The object with all that is below it, away from the rest of the scene. The camera turns to those bounds of
// it, which the picture shows in so many pixels across.
Image TakePhotoOf(SceneObject& object, const Rect& bounds, Camera& camera, int width);

// The same as a square icon: what the camera would see around the object's middle.
Image TakeIconOf(SceneObject& object, Camera& camera);

}  // namespace App::Painting
