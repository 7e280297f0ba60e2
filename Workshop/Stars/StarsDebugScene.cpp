#include "Workshop/Stars/StarsDebugScene.h"

#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"
#include "Workshop/Stars/DebugSkeletonController.h"

namespace Workshop {
namespace {

using namespace App::StarsDrawing;

constexpr float HalfHeight = 6;  // units, around a whole character

void AddButtons(UI::Parent scene, DebugSkeletonController& controller) {
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  const auto add = [&](const char* name, const char* sprite, float y, auto action) {
    UI::AddButton(screen, name, sprite).Dock(UI::Left).At(40, y).OnClick(controller, action);
  };
  add("PlayAnimation", "UI/ButtonPlay", 260, &DebugSkeletonController::PlayAnimation);
  add("ShowItems", "UI/Star", 0, &DebugSkeletonController::ShowItems);
  add("ShowLines", "UI/SoftCircle", -260, &DebugSkeletonController::ShowLines);
}

void BuildStarsDebug(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>().size = HalfHeight;
  auto& controller = scene.AddComponent<DebugSkeletonController>();
  SceneObject& character = scene.AddChild("Character");
  character.AddComponent<SkeletonAnimation>();
  character.AddComponent<SkeletonSeparator>();
  controller.character = character.AddComponent<CharacterPartsView>();
  controller.animation = scene.AddComponent<AnimationPlayer>();
  controller.animation->character = *controller.character;
  controller.items = scene.AddChild("Items").AddComponent<SkyStars>();
  controller.items->character = *controller.character;
  controller.lines = scene.AddChild("Lines");
  SceneObject& noInput = scene.AddChild("NoInput");
  noInput.SetActive(false);
  controller.noInput = noInput.AddComponent<StarFingers>();
  AddButtons(scene, controller);
  scene.AddScope([](Scope::Builder& builder) { builder.Register<CardDataProvider>(); });
}

}  // namespace

void DefineStarsDebug() { Scenes::Current().Define("StarsDebug", BuildStarsDebug); }

}  // namespace Workshop
