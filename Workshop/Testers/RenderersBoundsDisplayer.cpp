#include "Workshop/Testers/RenderersBoundsDisplayer.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "App/Modes/Characters/Page/TouchedPartSelector.h"
#include "App/PaintingScreen/Page.h"
#include "Core/Log.h"
#include "Scene/Scenes.h"

namespace Workshop {
namespace {

constexpr int AboveAll = 30000;
constexpr float Thickness = 0.05f;

void Stand(SpriteRenderer& side, Vec2 from, Vec2 to) {
  const Vec2 size = to - from + Vec2{Thickness, Thickness}, own = side.Size();
  side.Place().SetPosition(Lerp(from, to, 0.5f));
  side.Place().SetLocalScale({size.x / own.x, size.y / own.y});
}

}  // namespace

void RenderersBoundsDisplayer::OnCreated() {
  if (target->GetComponentsInChildren<Renderer>().empty())
    return Log::Warning("The character object has no renderers");
  for (int i = 0; i < 4; ++i) {
    SpriteRenderer& side = App::PaintingScreen::AddSprite(Object(), "Side", "UI/White", AboveAll);
    side.SetColor(Color::Hex(0xE5322D));
    _sides.emplace_back(side);
  }
}

void RenderersBoundsDisplayer::OnLateUpdate() {
  if (_sides.empty() || !target) return;
  const Rect box = App::Game::GetBounds(*target);
  const Vec2 corners[] = {box.Min(), {box.Max().x, box.y}, box.Max(), {box.x, box.Max().y}};
  Stand(*_sides[0], corners[0], corners[1]);
  Stand(*_sides[1], corners[1], corners[2]);
  Stand(*_sides[2], corners[3], corners[2]);
  Stand(*_sides[3], corners[0], corners[3]);
}

void ToggleCharacterBounds() {
  constexpr const char* Name = "Bounds";
  SceneObject& scene = Scenes::Current().Root();
  if (SceneObject* shown = scene.FindChild(Name)) return shown->Destroy();
  auto* character = Scenes::Current().FindComponent<App::Characters::SpriteTapHandler>();
  if (!character) return;
  scene.AddChild(Name, [&](SceneObject& frame) {
    frame.AddComponent<RenderersBoundsDisplayer>().target = character->Object();
  });
}

}  // namespace Workshop
