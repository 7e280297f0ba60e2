#include "App/PaintingScreen/MascotVisit/MascotVisitController.h"
#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Skeleton/SkeletonMesh.h"

namespace App::PaintingScreen {
namespace {

class MascotVisitTest : public UI::UITest, public Popups::IPopupCanvasProvider {
 protected:
  MascotVisitTest() { Scenes::Current().Persistent().AddChild("Camera").AddComponent<Camera>(); }
  UI::Canvas& PopupCanvas() const override { return *canvas_; }

  UI::SkeletonGraphic& Mascot() { return canvas_->Object().FindChild("Mascot")->Get<UI::SkeletonGraphic>(); }
  // The pixel furthest to the right.
  float RightEnd() {
    BuildMesh(Mascot().GetSkeleton(), AllSlots(Mascot().GetSkeleton()), mesh_, pages_);
    return (Mascot().Place().ToWorld() * Affine::Of({}, 0, {100, 100})).BoundsOf(mesh_.Bounds()).Max().x;
  }
  float RightEndOf(const std::string& animation, float from) {
    constexpr float Frame = 1.0f / 30;
    const std::shared_ptr<TrackEntry> deed = Mascot().State().SetAnimation(0, animation, false);
    float end = 0;
    for (Mascot().Advance(from); deed->AnimationTime() < deed->Duration(); Mascot().Advance(Frame))
      end = std::max(end, RightEnd());
    return end;
  }

  MascotVisitConfiguration configuration_;
  MascotVisitController controller_{configuration_, *this};

 private:
  Mesh mesh_;
  std::vector<int> pages_;
};

TEST_F(MascotVisitTest, IsNotCutByTheEdgeOfTheScreen) {
  constexpr float WhileRollingIn = 1;
  const std::pair<const char*, float> deeds[] = {{"idle", 0},         {"cheer", 0},
                                                 {"clap", 0},         {"dance", 0},
                                                 {"paint", 0},        {"appearance_roll", WhileRollingIn},
                                                 {"disappearance", 0}};
  const auto visit = [&](int width, int height) {
    Screen::Current().Set(width, height);
    Step();
    const Task<> visit = controller_.ShowAnimationAsync();
    for (const auto& [animation, from] : deeds)
      EXPECT_LE(RightEndOf(animation, from), float(width)) << animation << " on " << width;
  };
  visit(1280, 800);
  visit(2400, 1080);
  controller_.KeepRightOf(7.2f);
  visit(1366, 768);
}

}  // namespace
}  // namespace App::PaintingScreen
