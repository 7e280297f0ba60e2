#include "Workshop/Stars/StarParts.h"

#include "App/Modes/StarsDrawing/Game/Palette/StarColorView.h"
#include "App/Modes/StarsDrawing/Game/StarsArt.h"
#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"
#include "Graphics/Camera.h"
#include "Input/Raycaster.h"
#include "Motion/ObjectTweens.h"
#include "Physics/Collider.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"
#include "Workshop/Bench.h"
#include "Workshop/Stars/PathFollowerDebug.h"

namespace Workshop::Stars {

using namespace App::StarsDrawing;

Task<> StarsOnSkeleton::ShowAsync(CancellationToken token) {
  _chosenStars->SetCardData({"wild", {"stars-wild-1", 1}});
  const auto data = co_await _cardDataProvider->GetInitDataAsync(token);
  auto& character = Object().AddChild("Character").AddComponent<SkeletonAnimation>();
  character.SetAsset(data->skeleton);
  character.State().SetAnimation(0, "idle", true);
  FollowPaths(character);
  BindToBones(character);
  shown(character);
}

void StarsOnSkeleton::FollowPaths(SkeletonAnimation& character) {
  for (const SlotData& slot : character.GetSkeleton().Data().slots) {
    if (!slot.name.starts_with("path-")) continue;
    _services.push_back(MakeTracked<PathFollowingService>());
    _services.back()->FollowPath({.templateName = templateName,
                                  .parent = Object(),
                                  .spacing = spacing,
                                  .orientToPathDirection = orientToPath,
                                  .characterRig = character,
                                  .pathName = slot.name});
  }
}

void StarsOnSkeleton::BindToBones(SkeletonAnimation& character) {
  for (const Bone& bone : character.GetSkeleton().Bones()) {
    SceneObject& item = Templates::Current().Instantiate(templateName, character.Object());
    item.SetName(bone.Name());
    item.Get<SpriteRenderer>().SetColor(Color::Hex(0xFF7A59));
    _items.emplace_back(item);
  }
}

void StarsOnSkeleton::OnLateUpdate() {
  for (const auto& item : _items) {
    const Skeleton& skeleton = item->Parent()->Get<SkeletonAnimation>().GetSkeleton();
    for (const Bone& bone : skeleton.Bones())
      if (bone.Name() == item->Name()) item->Place().SetLocalPosition(bone.WorldPosition());
  }
}

void ScrollItemView::Select() {
  if (!std::exchange(_isSelected, true)) OnSelected();
}
void ScrollItemView::Deselect() {
  if (std::exchange(_isSelected, false)) OnDeselected();
}

void ColorScrollItemView::Grow(float scale) {
  KillTweens(Object());
  ScaleTo(Object(), scale, 0.3f);
}

int VerticalLayout::ActiveChildCount() const {
  return int(
      std::ranges::count_if(Object().Children(), [](const auto& child) { return child->IsActiveSelf(); }));
}

float VerticalLayout::GetStartPosition() const {
  const auto count = float(ActiveChildCount());
  return elementHeight / 2 - (spacing * (count - 1) + elementHeight * count) / 2;
}

void VerticalLayout::Align() {
  float place = GetStartPosition() + padding;
  for (const auto& child : Object().Children())
    if (const float y = std::exchange(place, place + elementHeight + spacing); child->IsActiveSelf())
      child->Place().SetLocalPosition(Vec2{0, y});
}

namespace {

constexpr float HalfHeight = 6;

void DefineStar() {
  Templates::Current().Define("WorkshopStar", [](SceneObject& star) {
    auto& picture = star.AddComponent<SpriteRenderer>();
    picture.SetSprite(SpriteOf(SheetPart::Star));
    picture.SetSortingOrder(10);
    star.Place().SetLocalScale(0.5f);
  });
}

void DefineArrow() {
  Templates::Current().Define("WorkshopArrow", [](SceneObject& arrow) {
    auto& picture = arrow.AddComponent<SpriteRenderer>();
    picture.SetSprite(UI::SpriteNamed("UI/ButtonNext"));
    picture.SetSortingOrder(11);
    arrow.Place().SetLocalScale(0.4f / picture.Size().x);
  });
}

// The one that was tapped last is selected.
class Choice : public Component {
 public:
  void Add(ScrollItemView& item) { item.clicked.Add(*this, &Choice::Choose); }
  void Choose(ScrollItemView& item) {
    if (_chosen) _chosen->Deselect();
    _chosen = item;
    item.Select();
  }

 private:
  Ref<ScrollItemView> _chosen;
};

void AddChoice(SceneObject& scene) {
  SceneObject& column = scene.AddChild("Choice");
  column.Place().SetLocalPosition(Vec2{-6, 0});
  auto& choice = column.AddComponent<Choice>();
  for (const auto& color : StarColorsConfig::Current().colors) {
    SceneObject& item = column.AddChild("Choice " + std::to_string(color->index));
    auto& picture = item.AddComponent<SpriteRenderer>();
    picture.SetSprite(SpriteOf(SheetPart::Star));
    picture.SetColor(color->Pool().front());
    item.AddComponent<CircleCollider>();
    choice.Add(item.AddComponent<ColorScrollItemView>());
  }
  auto& layout = column.AddComponent<VerticalLayout>();
  layout.spacing = 0.4f;
  layout.Align();
}

// Selects and unselects the star of a palette by turns.
class TestStarColorAnim : public Component {
 public:
  Required<StarColorView> view{*this, "view"};

  void Switch() { std::exchange(_switch, !_switch) ? view->Select() : view->Unselect(); }
  void OnStart() override { view->Select(); }

 private:
  bool _switch = false;
};

void AddPaletteStar(UI::Canvas& canvas) {
  UI::Image& area = UI::AddImage(canvas, "PaletteStar").Alpha(0).Dock(UI::Right).At(-90, 0).Size(170, 170);
  UI::MakeButton(area);
  auto& view = area.Object().AddComponent<StarColorView>();
  view.lightBack = UI::AddImage(area, "Light", "Stars/ColorLight").Size(255, 255).Untouchable();
  view.icon = UI::AddImage(area, "Icon", "Stars/Color").Size(170, 170).Untouchable();
  view.Init(*StarColorsConfig::Current().colors.front());
  auto& test = canvas.Object().AddComponent<TestStarColorAnim>();
  test.view = view;
  area.Object().Get<UI::Button>().OnClick(test, &TestStarColorAnim::Switch);
}

// Arrows that lie close show the course and the direction of each path.
void AddPathDebugger(UI::Canvas& canvas, SkeletonAnimation& character) {
  SceneObject& arrows = Scenes::Current().Root().AddChild("Arrows", [&](SceneObject& object) {
    object.SetActive(false);
    auto& debug = object.AddComponent<PathFollowerDebug>();
    debug.skeletonAnimation = character;
    debug.objectToSpawn = "WorkshopArrow";
    debug.spacing = 0.4f;
    for (const SlotData& slot : character.GetSkeleton().Data().slots)
      if (slot.name.starts_with("path-")) debug.pathNames.push_back(slot.name);
  });
  UI::Toggle& toggle =
      AddSwitch(canvas, "PathDebugger", "Show how the paths run").Dock(UI::BottomLeft).At(30, 30);
  toggle.changed.Add(arrows, &SceneObject::SetActive);
}

}  // namespace

void BuildStarParts(SceneObject& scene, UI::Canvas& canvas) {
  DefineStar();
  DefineArrow();
  SceneObject& camera = *scene.FindChild("Camera");
  camera.Get<Camera>().size = HalfHeight;
  camera.AddComponent<ColliderRaycaster>();
  auto& stars = scene.AddChild("Stars").AddComponent<StarsOnSkeleton>();
  stars.shown.Add(canvas, [&canvas](SkeletonAnimation& character) { AddPathDebugger(canvas, character); });
  AddChoice(scene);
  AddPaletteStar(canvas);
  scene.AddScope([](Scope::Builder& builder) { builder.Register<CardDataProvider>(); });
}

}  // namespace Workshop::Stars
