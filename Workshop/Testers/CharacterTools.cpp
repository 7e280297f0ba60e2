#include "Workshop/Testers/CharacterTools.h"

#include "App/Modes/Characters/Game/TracingStage.h"
#include "Painting/Painter.h"
#include "Scene/Scenes.h"
#include "Workshop/Testers/RenderersBoundsDisplayer.h"

namespace Workshop {

using namespace App::Characters;

void DrawPercentage::Show() {
  std::string text = std::to_string(percent->Value());
  if (threshold) text += " / " + std::to_string(threshold->Value());
  Object().Get<UI::Label>().Say(text + "%");
}

namespace {

constexpr int MostSteps = 100;

void ApplySteps(int count) {
  auto* tracing = Scenes::Current().FindComponent<TracingStage>();
  while (tracing && tracing->IsTracing() && count-- > 0) tracing->ApplyStep(true, true);
}

void ColourParts() {
  constexpr Color colors[] = {Color::Hex(0xFF7A59), Color::Hex(0xFFC83D), Color::Hex(0x4DB6F0)};
  auto* character = Scenes::Current().FindComponent<SpriteTapHandler>();
  if (!character) return;
  auto& brush = character->Object().AddChild("Testers' brush").AddComponent<SpherePainter>();
  brush.radius = 20;
  std::size_t i = 0;
  for (const auto* part : character->Object().GetComponentsInChildren<PaintableTexture>()) {
    character->SimulateOnPointerDown(part->Object());
    brush.color = colors[i++ % std::size(colors)];
    brush.HandleHitPoint({});
  }
  brush.Object().Destroy();
}

void AddPercentage(DeveloperConsole& console) {
  UI::Label& label = UI::AddText(console.Object(), "Percentage").Dock(UI::Top).At(330, -10).Size(300, 90);
  auto& percentage = label.FontSize(36).Color(Ink).Untouchable().Object().AddComponent<DrawPercentage>();
  percentage.percent = SettingsAssets::Get<App::Characters::IntVariable>("DrawingPercent");
  percentage.threshold = SettingsAssets::Get<App::Characters::IntVariable>("DrawingThreshold");
}

}  // namespace

void AddCharacterTools(DeveloperConsole& console) {
  AddPercentage(console);
  console.AddAction("Next step", [] { return ApplySteps(1), Finished(); });
  console.AddAction("All steps", [] { return ApplySteps(MostSteps), Finished(); });
  console.AddAction("Colour parts", [] { return ColourParts(), Finished(); });
  console.AddAction("Bounds", [] { return ToggleCharacterBounds(), Finished(); });
}

}  // namespace Workshop
