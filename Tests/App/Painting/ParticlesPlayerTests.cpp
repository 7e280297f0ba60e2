#include "App/Painting/Effects/ParticlesPlayer.h"
#include "Engine/Painting/PaintingTest.h"
#include "Input/EventSystem.h"
#include "Scene/Layers.h"
#include "Storage/Folders.h"
#include "Support/PlayedSounds.h"
#include "Support/TempFolder.h"
#include "UI/UI.h"

namespace App::Painting {
namespace {

using namespace Engine;

struct Finger : Game::IDrawingStateProvider {
  bool IsUserDrawing() const override { return false; }
};

class ParticlesPlayerTest : public PaintingTest {
 protected:
  ParticlesPlayerTest() {
    Folders::Current().Use(folder_ / "files", folder_ / "cache");
    Add("Scene", [this](SceneObject& scene) {
      scene.AddComponent<EventSystem>();
      UI::AddButton(UI::AddCanvas(scene, "Screen"), "Undo", "UI/ButtonUndo").Dock(UI::BottomLeft);
      player_ = &AddReleaseParticles(scene, *Camera::Main());
      scene.AddScope([this](Scope::Builder& services) {
        services.RegisterInstance(finger_).As<Game::IDrawingStateProvider>();
        services.Register<Sounds::CommonSounds>();
      });
    });
    Wait(0.1);
  }
  static void Wait(double seconds) {
    for (double time = 0; time < seconds; time += 0.05) FrameLoop::Current().Step(0.05);
  }
  std::size_t Sparkles() const { return player_->effectOnRelease->particles.Count(); }

  TempFolder folder_;
  Finger finger_;
  const std::vector<Play::PlayedSound>& sounds_ = Play::PlayedSounds();
  ParticlesPlayer* player_ = nullptr;
};

TEST_F(ParticlesPlayerTest, EachReleaseSparklesButChimesKeepApart) {
  finger_.onRelease({300, 200});
  Wait(0.3);
  const std::size_t first = Sparkles();
  EXPECT_GT(first, 0u);
  EXPECT_EQ(player_->Place().Position().XY(), (Vec2{1, 0.5f}));
  finger_.onRelease({200, 150});
  Wait(0.1);
  EXPECT_GT(Sparkles(), first);
  EXPECT_EQ(sounds_.size(), 1u);
  Wait(0.3);
  finger_.onRelease({200, 150});
  EXPECT_EQ(sounds_.size(), 2u);
}

TEST_F(ParticlesPlayerTest, NothingHappensOverTheInterfaceOrWhenUnsubscribed) {
  finger_.onRelease({5, 5});
  player_->UnsubscribeFromReleaseEvent();
  finger_.onRelease({300, 200});
  Wait(0.1);
  EXPECT_EQ(Sparkles(), 0u);
  EXPECT_TRUE(sounds_.empty());
}

}  // namespace
}  // namespace App::Painting
