#include <gtest/gtest.h>

#include "Core/Failure.h"
#include "Core/Random.h"
#include "Core/Run.h"
#include "Engine/Skeleton/Characters.h"
#include "Skeleton/AnimationState.h"
#include "Skeleton/Skeleton.h"
#include "Skeleton/SkeletonMesh.h"

namespace Engine::Tests {
namespace {

void ExpectNear(Vec2 expected, Vec2 actual) {
  EXPECT_NEAR(expected.x, actual.x, 1e-4f);
  EXPECT_NEAR(expected.y, actual.y, 1e-4f);
}

class SkeletonTests : public testing::Test {
 protected:
  Engine::Run run;
  Skeleton skeleton{ReadSmall()};

  const Mesh& Build() {
    BuildMesh(skeleton, AllSlots(skeleton), mesh, pages);
    return mesh;
  }
  Mesh mesh;
  std::vector<int> pages;
};

TEST_F(SkeletonTests, BonesStandInTheirParentsSpaceInWorldUnits) {
  const auto& tip = *skeleton.FindBone("tip");
  ExpectNear({1, 1}, tip.WorldPosition());
  EXPECT_NEAR(90, tip.WorldRotation(), 1e-3f);
  EXPECT_FLOAT_EQ(1, tip.WorldScaleX());
  EXPECT_EQ(nullptr, skeleton.FindBone("tail"));
}

// The parent is turned by 90 degrees and stretched to (2, -3).
TEST_F(SkeletonTests, BonesInheritWhatTheirModeSays) {
  const struct {
    const char* mode;
    Vec2 x, y;  // the child's axes
  } cases[] = {{"normal", {0, 2}, {3, 0}},
               {"onlyTranslation", {1, 0}, {0, 1}},
               {"noRotationOrReflection", {2, 0}, {0, 3}},
               {"noScale", {0, 1}, {1, 0}},
               {"noScaleOrReflection", {0, 1}, {-1, 0}}};
  for (const auto& [mode, x, y] : cases) {
    SCOPED_TRACE(mode);
    Skeleton child(ReadSmall(R"({"bones": [{"name": "parent", "rotation": 90, "scaleX": 2, "scaleY": -3},
        {"name": "child", "parent": "parent", "x": 100, "transform": ")" +
                             std::string(mode) + "\"}]}"));
    const auto& world = child.Bones()[1].world;
    ExpectNear(x, {world.a, world.b});
    ExpectNear(y, {world.c, world.d});
    ExpectNear({0, 2}, child.Bones()[1].WorldPosition());
  }
}

TEST_F(SkeletonTests, PicturesLieWhereTheAtlasHasThem) {
  const auto& vertices = Build().vertices;
  ExpectNear({-0.2f, -0.1f}, vertices[0].position);
  ExpectNear({0, 0.8f}, vertices[0].uv);
  ExpectNear({0.2f, 0.1f}, vertices[2].position);
  ExpectNear({0.2f, 1}, vertices[2].uv);
  EXPECT_TRUE(SameColor(Color::Hex(0xff8000, 128 / 255.0f), vertices[4].color));
}

// 10 x 20 pixels at (5, 0) of a picture of 20 x 40, lying turned on the page at (50, 10).
TEST_F(SkeletonTests, CutAndTurnedPicturesKeepTheirPlaceAndSide) {
  skeleton.SetAttachment("body", "cut");
  const auto& vertices = Build().vertices;
  ExpectNear({-0.05f, -0.2f}, vertices[0].position);
  ExpectNear({0.05f, 0}, vertices[2].position);
  ExpectNear({70 / 200.0f, 1 - 20 / 100.0f}, vertices[0].uv);  // its lower left lies at the lower right
  ExpectNear({70 / 200.0f, 1 - 10 / 100.0f}, vertices[1].uv);
  ExpectNear({50 / 200.0f, 1 - 10 / 100.0f}, vertices[2].uv);
}

TEST_F(SkeletonTests, SeveralBonesMoveAVertex) {
  skeleton.FindBone("head")->pose.x = 3;
  skeleton.UpdateWorld();
  for (const char* name : {"soft", "twin"}) {
    SCOPED_TRACE(name);
    skeleton.SetAttachment("soft", name);
    const auto& vertices = Build().vertices;
    ASSERT_EQ(11u, vertices.size());
    ExpectNear({0, 0}, vertices[8].position);
    ExpectNear({1.5f, 0.5f}, vertices[9].position);
    ExpectNear({3, 1.05f}, vertices[10].position);
  }
}

TEST_F(SkeletonTests, PathsTellTheirCurve) {
  const auto* path = dynamic_cast<const PathAttachment*>(skeleton.FindAttachment("path", "path"));
  ASSERT_TRUE(path);
  EXPECT_TRUE(path->closed);
  EXPECT_EQ((std::vector<float>{1, 2}), path->lengths);
  skeleton.FindBone("root")->pose.y = 5;
  skeleton.UpdateWorld();
  std::vector<Vec2> vertices;
  path->WorldVertices(skeleton, *skeleton.FindSlot("path"), vertices);
  ASSERT_EQ(6u, vertices.size());
  ExpectNear({-0.1f, 5}, vertices[0]);
  ExpectNear({1, 5}, vertices[4]);
}

TEST_F(SkeletonTests, SlotsShowWhatTheyAreTold) {
  skeleton.SetAttachment("body", "other");
  EXPECT_EQ("other", skeleton.FindSlot("body")->Shown()->name);
  skeleton.SetAttachment("hat", "");
  EXPECT_EQ(nullptr, skeleton.FindSlot("hat")->Shown());
  EXPECT_THROW(skeleton.SetAttachment("hat", "crown"), Failure);
  EXPECT_THROW(skeleton.SetAttachment("crown", "hat"), Failure);
  skeleton.SetToSetupPose();
  EXPECT_EQ("body", skeleton.FindSlot("body")->Shown()->name);
}

TEST_F(SkeletonTests, AttachmentsOfUnknownKindsAreLeftOut) {
  std::string json = SmallSkeleton;
  json.insert(json.find("\"hat\": {\"x\""),
              R"("box": {"type": "boundingbox", "vertexCount": 1, "vertices": [0, 0]}, )");
  const Skeleton other(ReadSmall(json));
  EXPECT_EQ(nullptr, other.FindAttachment("hat", "box"));
  EXPECT_TRUE(other.FindAttachment("hat", "hat"));
}

TEST_F(SkeletonTests, PartsAreCutBeforeSlotsAlsoWhenTheseAreEmpty) {
  skeleton.SetAttachment("hat", "");
  const auto parts = SplitBefore(skeleton, {1, 2});
  ASSERT_EQ(3u, parts.size());
  const std::size_t corners[] = {6, 0, 3};
  for (std::size_t i = 0; i < 3; ++i) {
    BuildMesh(skeleton, parts[i], mesh, pages);
    EXPECT_EQ(corners[i], mesh.parts.empty() ? 0 : mesh.parts[0].size()) << i;
  }
  EXPECT_EQ(1u, SplitBefore(skeleton, {}).size());
}

TEST_F(SkeletonTests, FilesThatDontFitTogetherSayWhat) {
  const std::pair<const char*, const char*> cases[] = {
      {R"({"bones": [{"name": "a"}, {"name": "b", "parent": "c"}]})", "no earlier parent \"c\""},
      {R"({"bones": [{"name": "a", "x": "1"}]})", "number"},
      {R"({"bones": [{"name": "a", "x": 1e300}]})", "smaller number"},
      {R"({"bones": []})", "no bones"},
      {R"({"bones": [{"name": "a"}], "slots": [{"name": "s", "bone": "b"}]})", "missing bone"},
      {R"({"bones": [{"name": "a"}], "slots": [{"name": "s", "bone": "a"}],
           "skins": [{"name": "default", "attachments": {"s": {"nose": {}}}}]})",
       "no picture \"nose\""},
      {"{\"bones\": [", "JSON"}};
  for (const auto& [json, expected] : cases) try {
      ReadSmall(json);
      ADD_FAILURE() << json;
    } catch (const Failure& why) {
      EXPECT_NE(std::string::npos, std::string(why.what()).find(expected)) << why.what();
    }
  EXPECT_THROW(Atlas::Read("page.png\nsize: 10, 10\na\nbounds: 5, 5, 6, 1\n"), Failure);
  EXPECT_THROW(Atlas::Read(""), Failure);
}

// Whatever reads without a failure can also be played and drawn.
void UseAll(const std::shared_ptr<const SkeletonData>& data) {
  Skeleton skeleton(data);
  Mesh mesh;
  std::vector<int> pages;
  for (const auto& animation : data->animations) {
    AnimationState state(data);
    state.SetAnimation(0, animation.name, true);
    for (const float step : {0.0f, 0.3f, 0.4f, 5.0f}) {
      state.Advance(step);
      state.Apply(skeleton);
      skeleton.UpdateWorld();
      BuildMesh(skeleton, AllSlots(skeleton), mesh, pages);
    }
  }
}

TEST_F(SkeletonTests, DamagedFilesGiveAFailureAtWorst) {
  Random random(7);
  const std::string texts[] = {SmallAtlas, SmallSkeleton};
  for (int round = 0; round < 10000; ++round) {
    auto damaged = texts[round % 2];
    if (round % 5 == 0) damaged.resize(std::size_t(random.Range(0, int(damaged.size()))));
    for (int i = random.Range(1, 4); i > 0 && !damaged.empty(); --i) {
      const auto place = std::size_t(random.Range(0, int(damaged.size())));
      damaged[place] = random.Range(0, 2) ? char(damaged[place] ^ (1 << random.Range(0, 8)))
                                          : "0123456789-,"[random.Range(0, 12)];
    }
    try {
      if (round % 2)
        UseAll(ReadSmall(damaged));
      else
        UseAll(SkeletonData::Read(SmallSkeleton, std::make_shared<Atlas>(Atlas::Read(damaged))));
    } catch (const Failure&) {
      continue;
    }
  }
}

}  // namespace
}  // namespace Engine::Tests
