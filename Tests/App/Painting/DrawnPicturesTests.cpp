#include "App/Menus/DrawnPictures.h"
#include "App/Painting/Progress/TakePhoto.h"
#include "Async/Background.h"
#include "Core/Log.h"
#include "Core/Time.h"
#include "Engine/Painting/PaintingTest.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App {
namespace {

using namespace Engine;

class DrawnImagesTest : public PaintingTest {
 protected:
  DrawnImagesTest() {
    Folders::Current().Use(folder_.Path(), folder_ / "cache");
    Log::Received().Add(images_, [this](const LogEntry& entry) { logged_.push_back(entry.text); });
  }
  template <class T>
  static T Finish(const Task<T>& task) {
    for (int frame = 0; frame < 1000 && !task.IsFinished(); ++frame) {
      FrameLoop::Current().Step(0.05);
      Background::Current().Finish();
    }
    return task.Result();
  }

  TempFolder folder_;
  std::vector<std::string> logged_;
  Menus::DrawnPictures images_;
};

TEST_F(DrawnImagesTest, FindsLoadsAndFreesPictures) {
  EXPECT_FALSE(images_.Has("farm", "cow"));
  EXPECT_FALSE(Finish(images_.TryGetAsync("farm", "cow", {})));
  Files::Write(folder_ / "farm/cow.png", EncodePng(Image(6, 4)));
  const Shared<Sprite> cow = Finish(images_.TryGetAsync("farm", "cow", {}));
  EXPECT_EQ(cow->PixelSize(), (Vec2{6, 4}));
  Image dot(100, 80, 3);
  dot.Row(40)[3 * 90] = 255;
  Files::Write(folder_ / "farm/dot.png", EncodePng(dot));
  EXPECT_EQ(Finish(images_.TryGetAsync("farm", "dot", {}))->Part(), (Rect{82, 32, 17, 17}));
  images_.ClearCollection();
  EXPECT_FALSE(cow);
  images_.Delete("farm", "cow");
  EXPECT_FALSE(images_.Has("farm", "cow"));
  EXPECT_TRUE(logged_.empty());
}

TEST_F(DrawnImagesTest, NamesFromTheCatalogueDontLeadOutOfTheirFolder) {
  Files::Write(folder_ / "cow.png", EncodePng(Image(6, 4)));
  EXPECT_FALSE(images_.Has(".", "cow"));
  EXPECT_FALSE(images_.Has("farm", "../cow"));
  images_.Delete("farm/..", "cow");
  images_.DeleteProgress("", "../cow");
  EXPECT_TRUE(Files::Exists(folder_ / "cow.png"));
}

TEST_F(DrawnImagesTest, WhatCannotBeShownIsLogged) {
  const Path empty = folder_ / "empty.png", damaged = folder_ / "damaged.png";
  Files::WriteText(empty, "");
  Files::WriteText(damaged, "no picture");
  EXPECT_FALSE(Finish(images_.LoadAsync(damaged, {})));
  EXPECT_FALSE(Finish(images_.LoadAsync(empty, {})));
  const Path unreadable = folder_ / "unreadable.png";
  Files::CreateFolder(unreadable);
  EXPECT_FALSE(Finish(images_.LoadAsync(unreadable, {})));
  std::erase_if(logged_, [](const std::string& line) { return line.starts_with("can't read "); });
  EXPECT_EQ(logged_, (std::vector{"Can not do texture.LoadImage for " + damaged.string(),
                                  "File " + empty.string() + " exist but bytes is null or empty",
                                  "File " + unreadable.string() + " exist but bytes is null or empty"}));
}

TEST_F(DrawnImagesTest, AMandalasIconIsItsMiddleAndTheSceneStaysAsItWas) {
  auto& surface = AddSurface({}, 300);
  AddSurface({0.5f, 0}, 300);
  surface.SetInitial(Red);
  surface.Clear();
  const Image before = Frame();
  const Image icon = Painting::TakeIconOf(surface.Object(), *Camera::Main());
  Keep(icon, "Icon");
  EXPECT_EQ(icon.width, 512);
  EXPECT_EQ(icon.height, 512);
  EXPECT_EQ(icon.channels, 3);
  for (const std::size_t corner : {std::size_t(0), icon.bytes.size() - 3}) EXPECT_EQ(icon.bytes[corner], 255);
  for (const std::size_t corner : {std::size_t(0), icon.bytes.size() - 3})
    EXPECT_EQ(icon.bytes[corner + 1], 0);
  EXPECT_EQ(Frame(), before);
}

}  // namespace
}  // namespace App
