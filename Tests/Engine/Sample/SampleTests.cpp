#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Log.h"
#include "Engine/Sample/SampleScene.h"
#include "Graphics/FrameRenderer.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Input/ScriptedFinger.h"
#include "Painting/PaintingState.h"
#include "Scene/Scenes.h"
#include "Storage/Files.h"
#include "Storage/Png.h"

namespace Engine {
namespace {

struct Problems : Tracked {
  std::vector<std::string> texts;
  Problems() {
    Log::Received().Add(*this, [this](const LogEntry& entry) {
      if (entry.level != LogLevel::Info) texts.push_back(entry.text);
    });
  }
};

void Frames(int count) {
  for (int i = 0; i < count; ++i) FrameLoop::Current().Step(1.0 / 60);
}

// Its picture is SampleScene.png in the build folder.
TEST(SampleScene, ShowsEveryModuleAtWork) {
  const Engine::Run run;
  WindowSettings::Current().headless = true;
  Screen::Current().Set(1280, 800, 150);
  const Problems problems;
  Scenes::Current().Define("Sample", BuildSampleScene);
  Scenes::Current().Load("Sample").Forget();
  Frames(60);

  ScriptedFinger finger;
  finger.Press({300, 300});
  for (int i = 0; i <= 20; ++i) {
    finger.MoveTo({300 + float(i) * 15, 400 + 80 * std::sin(float(i) / 3)});
    Frames(1);
  }
  finger.Lift();
  Frames(30);

  Files::Write(std::filesystem::absolute("SampleScene.png"), EncodePng(FrameRenderer::Current().ReadFrame()));
  EXPECT_TRUE(PaintingState::Current().CanUndo());
  EXPECT_EQ(problems.texts, std::vector<std::string>());
}

}  // namespace
}  // namespace Engine
