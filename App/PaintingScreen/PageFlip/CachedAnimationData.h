#pragma once
#include <vector>

#include "Core/Maths.h"

namespace App::PaintingScreen {

using namespace Engine;

// How the parts of a page lie at one moment of its turn: places in the world, angles within what holds the
// part.
struct CachedAnimationFrameData {
  Vec3 RightPosition, RightEulerAngles;                      // its back
  Vec3 LeftPosition, LeftEulerAngles;                        // its front
  Vec3 ClippingPlanePosition, ClippingPlaneLocalEulerAngle;  // the bend
  Vec2 ClippingPlanePivot;
  Vec3 NextPageClipPosition, NextPageClipEulerAngle;  // what it uncovers
  Vec3 ShadowPosition, ShadowEulerAngle;

  void Describe(auto& member) {
    member("RightPosition", RightPosition), member("RightEulerAngles", RightEulerAngles);
    member("LeftPosition", LeftPosition), member("LeftEulerAngles", LeftEulerAngles);
    member("ClippingPlanePosition", ClippingPlanePosition);
    member("ClippingPlaneLocalEulerAngle", ClippingPlaneLocalEulerAngle);
    member("ClippingPlanePivot", ClippingPlanePivot);
    member("NextPageClipPosition", NextPageClipPosition);
    member("NextPageClipEulerAngle", NextPageClipEulerAngle);
    member("ShadowPosition", ShadowPosition), member("ShadowEulerAngle", ShadowEulerAngle);
  }
};

struct CachedAnimationData {
  std::vector<CachedAnimationFrameData> AnimationFrames;
  void Describe(auto& member) { member("AnimationFrames", AnimationFrames); }
};

}  // namespace App::PaintingScreen
