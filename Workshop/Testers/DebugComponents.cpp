#include "Workshop/Testers/DebugComponents.h"

#include "Assets/Resources.h"
#include "Input/Raycaster.h"
#include "Physics/Collider.h"
#include "Workshop/Characters/TappableSkeleton.h"

namespace Workshop {
namespace {

void AddTappableFriend(SceneObject& scene) {
  scene.FindChild("Camera")->AddComponent<ColliderRaycaster>();
  SceneObject& pip = scene.AddChild("Pip");
  pip.AddComponent<SkeletonAnimation>().SetAsset(Resources::Load<SkeletonAsset>("Pip/Pip"));
  pip.Place().SetPosition(Vec2{-5.2f, -4});
  pip.Place().SetLocalScale(0.7f);
  pip.AddComponent<BoxCollider>().SetSize({3, 5});
  pip.AddComponent<TappableSkeleton>().actionKey = "joy";
}

}  // namespace

void BuildAnimations(SceneObject& scene, UI::Canvas& canvas) {
  auto& mascot = scene.AddChild("Mascot").AddComponent<SkeletonAnimation>();
  mascot.SetAsset(Resources::Load<SkeletonAsset>("VexiLom/VexiLom"));
  mascot.Place().SetPosition(Vec2{-1.9f, -4});
  auto& tester = mascot.Object().AddComponent<AnimationTester>();
  tester.figure = mascot;
  tester.PlayAnimation();
  AddTappableFriend(scene);
  UI::Grid& grid = UI::AddGrid(canvas, "Names").Cell({300, 84}).Spacing({16, 12}).Columns(2);
  grid.Dock(UI::Right).At(-30, 0).Size(620, 1000);
  for (const Animation& animation : mascot.Asset()->Data()->animations)
    AddTextButton(grid, animation.name, animation.name)
        .clicked.Add(Delegate<>(tester, [&tester, name = animation.name] {
          tester.animationName = name;
          tester.PlayAnimation();
        }));
}

}  // namespace Workshop
