#include <gtest/gtest.h>

#include "App/Modes/StarsDrawing/DrawnPath.h"
#include "Graphics/Window.h"
#include "Scene/Templates.h"
#include "Workshop/Stars/PathFollowingService.h"

namespace Workshop {
namespace {

using App::StarsDrawing::Draw, App::StarsDrawing::Straight;

TEST(PathFollowingTest, ThingsOnAPathGoWithTheCharacter) {
  const Engine::Run run;
  WindowSettings::Current().headless = true;
  Templates::Current().Define("Bead", [](SceneObject&) {});
  SceneObject& beads = Scenes::Current().Persistent().AddChild("Beads");
  SkeletonAnimation& rig = Draw(Straight);
  PathFollowingService service;
  service.FollowPath({.templateName = "Bead",
                      .parent = beads,
                      .spacing = 2.6f,
                      .orientToPathDirection = true,
                      .characterRig = rig,
                      .pathName = "path-1"});
  ASSERT_EQ(5u, beads.Children().size());
  rig.GetSkeleton().FindBone("root")->pose.rotation = 90;
  rig.Advance(0);
  const Transform& last = beads.Children().back()->Place();
  EXPECT_NEAR(0, last.Position().x, 0.01f);
  EXPECT_NEAR(10, last.Position().y, 0.01f);
  EXPECT_NEAR(90, last.Rotation(), 0.1f);
}

}  // namespace
}  // namespace Workshop
