#include "Workshop/Testers/DebugComponents.h"

#include "Assets/Resources.h"

namespace Workshop {

void BuildAnimations(SceneObject& scene, UI::Canvas& canvas) {
  auto& mascot = scene.AddChild("Mascot").AddComponent<SkeletonAnimation>();
  mascot.SetAsset(Resources::Load<SkeletonAsset>("VexiLom/VexiLom"));
  mascot.Place().SetPosition(Vec2{-3, -4});
  auto& tester = mascot.Object().AddComponent<AnimationTester>();
  tester._spine = mascot;
  tester.PlayAnimation();
  UI::Grid& grid = UI::AddGrid(canvas, "Names").Cell({300, 84}).Spacing({16, 12}).Columns(2);
  grid.Dock(UI::Right).At(-30, 0).Size(620, 1000);
  for (const Animation& animation : mascot.Asset()->Data()->animations)
    AddTextButton(grid, animation.name, animation.name)
        .Clicked.Add(Delegate<>(tester, [&tester, name = animation.name] {
          tester._animationName = name;
          tester.PlayAnimation();
        }));
}

}  // namespace Workshop
