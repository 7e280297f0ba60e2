#include "Workshop/Motion/MovesBench.h"

#include "Input/Raycaster.h"
#include "Workshop/Characters/SkeletonAttachmentService.h"
#include "Workshop/Motion/PanelMoves.h"
#include "Workshop/Motion/PictureExtensions.h"
#include "Workshop/Motion/SceneObjectExtension.h"
#include "Workshop/Motion/TransformExtension.h"
#include "Workshop/Motion/TweenExtension.h"

namespace Workshop {
namespace {

using namespace ActionsUtils;
using namespace AnimTweenExtension;
using namespace SceneObjectExtension;
using namespace TransformExtension;

constexpr Vec2 Home{-5, 1.8f}, Away{-1, 0.5f};
constexpr Color Pink = Color::Hex(0xEF5B8C);

struct Stage {
  SceneObject &star, &goal, &hearts;
  SkeletonAnimation& pip;

  SpriteRenderer& Picture() const { return *GetSpriteRenderer(star); }
  Vec2 FarEnd() const { return star.Place().Position().x < (Home.x + Away.x) / 2 ? Away : Home; }
};

struct Move {
  const char *name, *text;
  void (*run)(Stage stage);
};

constexpr Move Moves[] = {
    {"Timed", "Go in a second", [](Stage on) { MoveOverSeconds(on.star, on.FarEnd(), 1); }},
    {"Paced", "Go at a pace", [](Stage on) { MoveOverSpeed(on.star, on.FarEnd(), 8); }},
    {"Sideways", "Go sideways", [](Stage on) { MoveByXOverSpeed(on.star, on.FarEnd().x, 8); }},
    {"Eased", "Go, and swing",
     [](Stage on) {
       DoMove2D(on.star, on.FarEnd(), false, AnimationDuration::GetDefault(Home, Away), Ease::OutBack);
     }},
    {"Match", "Become the shadow",
     [](Stage on) { DoTransform2D(on.star, on.goal.Place(), 1, false, false, Ease::InOutSine); }},
    {"Grow", "Grow", [](Stage on) { ScaleOverSeconds(on.star, {2, 2}, 1); }},
    {"Turn", "Turn", [](Stage on) { RotateOverSeconds(on.star, GetRotation2D(on.star) + 90, 1); }},
    {"Tint", "Change colour", [](Stage on) { ChangeColorOverTime(on.Picture(), Pink, 1); }},
    {"Pale", "Grow pale", [](Stage on) { FadeOverTime(on.Picture(), 0.3f, 1); }},
    {"Wrong", "Say no", [](Stage on) { ActionWrong(on.star); }},
    {"Shake", "Shake", [](Stage on) { DoShake(on.star); }},
    {"Answer", "Answer a tap", [](Stage on) { DoReflection(on.star, 1, 0.3f).Forget(); }},
    {"Picture", "Another picture",
     [](Stage on) { SpriteRendererExtension::LoadAsyncReferencedAssets(on.Picture(), "UI/ButtonPaint"); }},
    {"Corner", "Jump to a corner", [](Stage on) { SetToWorldPosition(on.star, 1, 1); }},
    {"Shuffle", "Hearts: shuffle",
     [](Stage on) { ShuffleAnimation(GetAllChildren(on.hearts), 3, 0.4f, Ease::InOutSine); }},
    {"Vanish", "Hearts: go, come",
     [](Stage on) { on.hearts.IsActive() ? HideWithScale(on.hearts) : ShowWithScale(on.hearts); }},
    {"AllPale", "Hearts: all pale", [](Stage on) { SetOpacity(on.hearts, 0.4f, true); }},
    {"Dance", "Friend: a dance",
     [](Stage on) { SkeletonAnimationExtension::AnimateFigure(on.pip, {"hop", "joy", "idle"}, 0, true); }},
};

class Dragged : public Component, public IPointerDownHandler, public IDragHandler {
 public:
  void OnPointerDown(PointerEvent& event) override {
    _grip = GetTouchDeltaPosition(Object(), event.position);
  }
  void OnDrag(PointerEvent& event) override { MoveToPosition(Object(), event.position, _grip); }

 private:
  Vec2 _grip;
};

SceneObject& AddPicture(SceneObject& parent, const std::string& name, const std::string& sprite, Vec2 place) {
  SceneObject& object = parent.AddChild(name);
  object.AddComponent<SpriteRenderer>().SetSprite(UI::SpriteNamed(sprite));
  object.Place().SetLocalPosition(place);
  return object;
}

SceneObject& AddStar(SceneObject& scene) {
  SceneObject& star = AddPicture(scene, "Star", "UI/Star", Home);
  GetSpriteRenderer(star)->SetSortingOrder(5);
  GetSpriteRenderer(star)->SetColor(Color::Hex(0xFFC83D));
  star.AddComponent<BoxCollider>().SetSize({1.5f, 1.5f});
  star.AddComponent<Dragged>();
  return star;
}

SceneObject& AddShadow(SceneObject& scene) {
  SceneObject& shadow = AddPicture(scene, "Shadow", "UI/Star", {-2, 2.2f});
  GetSpriteRenderer(shadow)->SetColor(Ink.WithAlpha(0.3f));
  SetScale2D(shadow, 1.6f);
  SetRotation2D(shadow, 30);
  return shadow;
}

SceneObject& AddHearts(SceneObject& scene) {
  SceneObject& hearts = scene.AddChild("Hearts");
  hearts.Place().SetLocalPosition(Vec2{-1.4f, -2.8f});
  for (float x = -1.2f; const Color color : {Pink, White, Ink})
    GetSpriteRenderer(AddPicture(hearts, "Heart", "UI/Heart", {std::exchange(x, x + 1.2f), 0}))
        ->SetColor(color);
  return hearts;
}

// The star above the friend rides on one of his bones.
SkeletonAnimation& AddFriend(SceneObject& scene) {
  auto& pip = scene.AddChild("Pip").AddComponent<SkeletonAnimation>();
  pip.SetAsset(Resources::Load<SkeletonAsset>("Pip/Pip"));
  pip.Place().SetLocalPosition(Vec2{-4.8f, -4.7f});
  pip.State().SetAnimation(0, "idle", true);
  auto& rider = scene.AddChild("Rider").AddComponent<SkeletonAttachmentService>();
  rider.skeletonAnimation = pip;
  rider.boneName = "tuft";
  SetScale2D(AddPicture(rider.Object(), "Crown", "UI/Star", {-4.8f, -0.4f}), 0.7f);
  return pip;
}

}  // namespace

void BuildMoves(SceneObject& scene, UI::Canvas& canvas) {
  scene.FindChild("Camera")->AddComponent<ColliderRaycaster>();
  const Stage stage{AddStar(scene), AddShadow(scene), AddHearts(scene), AddFriend(scene)};
  UI::Grid& grid = UI::AddGrid(canvas, "Buttons").Cell({310, 94}).Spacing({10, 8}).Columns(2);
  grid.Dock(UI::Right).At(-20, 0).Size(630, 1020);
  for (const Move& move : Moves)
    AddTextButton(grid, move.name, move.text).OnClick(canvas, [stage, &move] { move.run(stage); });
  AddWayTo(grid, "Moves", "Begin anew");
}

}  // namespace Workshop
