#include "Engine/Sample/SampleScene.h"

#include "Assets/Resources.h"
#include "Graphics/Camera.h"
#include "Graphics/ParticleSystem.h"
#include "Graphics/SpriteMask.h"
#include "Input/EventSystem.h"
#include "Motion/ObjectTweens.h"
#include "Painting/HitScreen.h"
#include "Painting/PaintableSprite.h"
#include "Painting/PaintableTexture.h"
#include "Painting/Painter.h"
#include "Skeleton/SkeletonAnimation.h"
#include "Spline/SplineRenderer.h"
#include "UI/UI.h"

namespace Engine {
namespace {

constexpr Color Ink = Color::Hex(0x43305A), Berry = Color::Hex(0xEF5B8C);

SpriteRenderer& AddPicture(SceneObject& parent, const std::string& name, const std::string& sprite,
                           Vec2 place, int order) {
  SceneObject& object = parent.AddChild(name);
  object.Place().SetLocalPosition(place);
  auto& picture = object.AddComponent<SpriteRenderer>();
  picture.SetSprite(Resources::Load<Sprite>(sprite));
  picture.SetSortingOrder(order);
  return picture;
}

void AddPaper(SceneObject& root) {
  SpriteRenderer& paper = AddPicture(root, "Paper", "Backgrounds/PaperTexture", {-2.5f, 0.2f}, 1);
  auto& surface = paper.Object().AddComponent<PaintableTexture>();
  surface.SetSize(512, 512);
  surface.SetInitial(White, paper.GetSprite()->GetTexture());
  surface.Clear();
  paper.Object().AddComponent<PaintableSprite>();
  SceneObject& brush = root.AddChild("Brush");
  brush.AddComponent<HitScreen>();
  auto& painter = brush.AddComponent<SpherePainter>();
  painter.color = Berry;
  painter.radius = 0.3f;
}

void AddCharacter(SceneObject& root) {
  SceneObject& object = root.AddChild("Pip");
  object.Place().SetLocalPosition(Vec2{3.4f, -2.6f});
  auto& pip = object.AddComponent<SkeletonAnimation>();
  pip.SetAsset(Resources::Load<SkeletonAsset>("Pip/Pip"));
  pip.State().SetAnimation(0, "idle", true);
  pip.GetRenderer().SetSortingOrder(2);
}

void AddLine(SceneObject& root) {
  auto& line = root.AddChild("Line").AddComponent<SplineRenderer>();
  line.SetProfile({Resources::Load<Sprite>("UI/White")});
  line.color = Ink;
  const auto smooth = [](Vec2 place) {
    return SplinePoint{place, TangentMode::Continuous, {-0.7f, 0}, {0.7f, 0}};
  };
  line.spline.SetPoints({smooth({0.5f, 2}), smooth({2, 3}), smooth({3.5f, 2}), smooth({5, 3})});
  line.SetSortingOrder(3);
}

// A star that turns behind a round hole.
void AddMaskedStar(SceneObject& root) {
  SpriteRenderer& star = AddPicture(root, "Star", "UI/Star", {2.2f, 0.8f}, 4);
  star.Place().SetLocalScale(2);
  star.SetColor(Color::Hex(0xFFC83D));
  star.mask = MaskInteraction::VisibleInside;
  SceneObject& hole = root.AddChild("Hole");
  hole.Place().SetLocalPosition(Vec2{2.5f, 0.8f});
  hole.AddComponent<SpriteMask>().sprite = Resources::Load<Sprite>("UI/SoftCircle");
  RotateBy(star.Object(), 360, 4).Loops(-1);
}

void AddSparkles(SceneObject& root) {
  SceneObject& object = root.AddChild("Sparkles");
  object.Place().SetLocalPosition(Vec2{5, 0.5f});
  auto& sparkles = object.AddComponent<ParticleSystem>();
  ParticleSettings& settings = sparkles.particles.settings;
  settings.sprites = {Resources::Load<Sprite>("UI/Sparkle")};
  settings.shape = FromCircle{0.5f};
  settings.size = {0.2f, 0.5f};
  settings.startColor = Berry;
  settings.startColorTo = Color::Hex(0xFFC83D);
  sparkles.SetSortingOrder(5);
}

void AddInterface(SceneObject& root) {
  UI::Canvas& canvas = UI::AddCanvas(root, "Interface");
  UI::AddText(canvas, "Title", "Hello, مرحبا")
      .Dock(UI::Top)
      .At(0, -30)
      .Size(900, 100)
      .FontSize(64)
      .Color(Ink);
  UI::Button& back = UI::AddButton(canvas, "Back", "UI/ButtonBack").Dock(UI::TopLeft).At(30, -30);
  back.clicked.Add(back, [&back] { PunchScale(back.Object(), {0.2f, 0.2f}, 0.4f); });
}

}  // namespace

void BuildSampleScene(SceneObject& root) {
  root.AddChild("Camera").AddComponent<Camera>().clearColor = Color::Hex(0x9CD9F9);
  root.AddChild("Events").AddComponent<EventSystem>();
  AddPaper(root);
  AddCharacter(root);
  AddLine(root);
  AddMaskedStar(root);
  AddSparkles(root);
  AddInterface(root);
}

}  // namespace Engine
