#include <gmock/gmock.h>

#include <nlohmann/json.hpp>

#include "Core/Run.h"
#include "Skeleton/AnimationState.h"
#include "Skeletons/PackedSkeleton.h"
#include "Skeletons/SkeletonFile.h"
#include "Skeletons/Trailing.h"
#include "Support/TempFolder.h"

namespace {

using testing::HasSubstr;
using Json = nlohmann::ordered_json;

class PackSkeletonTests : public testing::Test {
 public:
  void Write(const std::string& name, const std::string& parts, const std::string& rig) {
    std::filesystem::create_directories(folder / name);
    WriteText(folder / name / (name + ".svg"),
              "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'>" + parts + "</svg>");
    WriteText(folder / name / (name + ".rig.json"), rig);
  }

  Json Pack(const std::filesystem::path& from, const std::string& name) {
    const Rig rig = ReadRig(from, name);
    Regions regions = DrawParts(rig);
    WriteAtlas(regions, folder / name);
    Json json = SkeletonJson(rig, regions);
    AddTrailing(json, rig);
    return json;
  }

  std::shared_ptr<const Engine::SkeletonData> Read(const Json& json, const std::string& name) {
    auto atlas = std::make_shared<Engine::Atlas>(Engine::Atlas::Read(ReadText(folder / (name + ".atlas"))));
    return Engine::SkeletonData::Read(json.dump(), atlas, name);
  }

  std::string FaultOf(const std::string& name) {
    try {
      ReadRig(folder.Path(), name);
    } catch (const std::exception& error) {
      return error.what();
    }
    return "none";
  }

  Engine::Run run;
  TempFolder folder;
};

Engine::Vec2 MiddleOf(const Engine::Skeleton& skeleton, const char* slotName) {
  const Engine::Slot& slot = *const_cast<Engine::Skeleton&>(skeleton).FindSlot(slotName);
  const auto& region = dynamic_cast<const Engine::RegionAttachment&>(*slot.Shown());
  const Engine::Affine& world = skeleton.BoneOf(slot).world;
  return {world.a * region.position.x + world.c * region.position.y + world.tx,
          world.b * region.position.x + world.d * region.position.y + world.ty};
}

TEST_F(PackSkeletonTests, PartsStandWhereTheirPicturesShowThem) {
  Write("Guest", "<g id='hand'><rect x='70' y='20' width='10' height='10'/></g>",
        R"({"origin": [50, 90], "bones": {"hand": {"at": [60, 40]}}, "animations": {}})");
  Write("Scene",
        "<g id='left' data-rig='Guest' data-at='30,80'/>"
        "<g id='right' data-rig='Guest' data-at='70,80' data-scale='0.5' data-flip=''/>"
        "<g id='hat' data-bone='right/hand'><rect x='10' y='60' width='20' height='10'/></g>",
        R"({"origin": [50, 50], "bones": {}, "animations": {}})");
  const Json json = Pack(folder.Path(), "Scene");
  Engine::Skeleton skeleton(Read(json, "Scene"));
  skeleton.SetToSetupPose();
  skeleton.UpdateWorld();
  struct Case {
    const char* slot;
    double x, y;  // pixels from the scene's origin, y up
  };
  for (const Case& each : {Case{"left/hand", 5, 35}, Case{"right/hand", 7.5, 2.5}, Case{"hat", -30, -15}}) {
    const Engine::Vec2 middle = MiddleOf(skeleton, each.slot);
    EXPECT_NEAR(each.x / 100, middle.x, 0.006) << each.slot;
    EXPECT_NEAR(each.y / 100, middle.y, 0.006) << each.slot;
  }
}

TEST_F(PackSkeletonTests, TheEngineMovesTheMascotAsThePreviewDoes) {
  const Json json = Pack(CHARACTERS, "VexiLom");
  const PackedSkeleton preview(json);
  const auto data = Read(json, "VexiLom");
  for (const char* animation : {"idle", "cheer", "disappearance"}) {
    for (double time : {0.0, 0.31, 0.77, 1.5}) {
      Engine::Skeleton skeleton(data);
      Engine::AnimationState state(data);
      state.SetAnimation(0, animation, false);
      state.Advance(static_cast<float>(time));
      state.Apply(skeleton);
      skeleton.UpdateWorld();
      const std::vector<Matrix> world = preview.World(preview.Pose(animation, time));
      for (int i = 0; i < preview.BoneCount(); ++i) {
        const Engine::Bone& bone = skeleton.Bones()[static_cast<std::size_t>(i)];
        EXPECT_NEAR(world[i].x / 100, bone.WorldX(), 0.02) << animation << " " << time << " " << bone.Name();
        EXPECT_NEAR(world[i].y / 100, bone.WorldY(), 0.02) << animation << " " << time << " " << bone.Name();
      }
    }
  }
}

TEST_F(PackSkeletonTests, LinesToFollowCloseWhereTheyBegan) {
  Write("Ring",
        "<g id='dot'><rect width='9' height='9'/></g><path id='ring' data-path='' "
        "d='M20,20L60,20L60,50L20,50L20,20Z'/>",
        R"({"origin": [0, 0], "bones": {}, "animations": {}})");
  const auto data = Read(Pack(folder.Path(), "Ring"), "Ring");
  Engine::Skeleton skeleton(data);
  const auto& ring = dynamic_cast<const Engine::PathAttachment&>(*skeleton.FindAttachment("ring", "ring"));
  EXPECT_TRUE(ring.closed);
  EXPECT_EQ(4u, ring.AnchorCount());
  EXPECT_NEAR(1.4, ring.lengths.back(), 0.01);
}

// Water that is sprayed beyond the page.
TEST_F(PackSkeletonTests, PartsMayStandOutOfTheirPicture) {
  const char* rig = R"({"origin": [50, 50], "bones": {}, "animations": {}})";
  Write("Hose", "<g id='water'><rect x='-30' y='80' width='40' height='30'/></g>", rig);
  const Json json = Pack(folder.Path(), "Hose"), &water = json["skins"][0]["attachments"]["water"]["water"];
  EXPECT_EQ(water["width"], 42) << "with its see-through edge";
  EXPECT_EQ(water["height"], 32);
  EXPECT_EQ(water["x"], -60);
  EXPECT_EQ(water["y"], -45);

  Write("Hose", "<g id='water'><rect x='-70' y='80' width='40' height='30'/></g>", rig);
  EXPECT_THROW(Pack(folder.Path(), "Hose"), std::runtime_error) << "it would be cut off";
}

TEST_F(PackSkeletonTests, FaultsSayWhatToDo) {
  struct Case {
    const char *parts, *bones, *animation, *fault;
  };
  const char* box = "<g id='box'><rect width='9' height='9'/></g>";
  for (const Case& each :
       {Case{"<g><rect/></g>", "{}", "{}", "has no id: name it"},
        Case{"<g id='a' data-bone='arm'/>", "{}", "{}", "which the rig lacks. It has: root"},
        Case{"<g id='a'>", "{}", "{}", "never closed"},
        Case{box, "{}", R"({"box.jump": "0:1"})", "must end in .rotate"},
        Case{box, "{}", R"({"box.show": "0:hat"})", "no part with data-slot=\"box\""},
        Case{box, "{}", R"({"root.move": "0:1,2,3"})", "should have 2 values"},
        Case{box, "{}", R"({"root.move": "1:1 0:1"})", "comes before the key ahead of it"},
        Case{box, "{}", R"({"play": [{"animation": "run"}]})", "plays \"run\", which is unknown"}}) {
    Write("Faulty", each.parts,
          std::string(R"({"origin": [0, 0], "bones": )") + each.bones + R"(, "animations": {"go": )" +
              each.animation + "}}");
    EXPECT_THAT(FaultOf("Faulty"), HasSubstr(each.fault));
  }
}

}  // namespace
