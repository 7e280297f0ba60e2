#include "Workshop/Pixels/TileHelpHighlighter.h"

namespace Workshop {

void TileHelpHighlighter::OnCreated() {
  _initialAlpha = highlightRenderer->GetColor().a;
  Rest();
}

void TileHelpHighlighter::Rest() {
  highlightRenderer->SetAlpha(_initialAlpha);
  highlightRenderer->Object().SetActive(false);
}

void TileHelpHighlighter::PlayFlicker() {
  if (_currentTween.IsPlaying()) return;
  highlightRenderer->Object().SetActive(true);
  highlightRenderer->SetAlpha(0);
  const auto fade = [this](float from, float to) {
    const auto show = [this](float alpha) { highlightRenderer->SetAlpha(alpha); };
    return AnimateBetween(*this, show, from, to, flickerDuration).Ease(Ease::InOutSine);
  };
  Sequence flicker(*this);
  for (int flare = 0; flare < 2; ++flare)
    flicker.Append(fade(0, _initialAlpha)).Append(fade(_initialAlpha, 0));
  _currentTween = flicker.Call([this] { Rest(); });
}

void TileHelpHighlighter::Cancel() {
  _currentTween.Kill();
  Rest();
}

void BuildTileHelp(SceneObject& scene, UI::Canvas& canvas) {
  const auto addPart = [](SceneObject& parent, const std::string& sprite, int order) -> SpriteRenderer& {
    auto& part = parent.AddChild(sprite).AddComponent<SpriteRenderer>();
    part.SetSprite(UI::SpriteNamed(sprite));
    part.Place().SetLocalScale(3 / part.Size().y);
    part.SetSortingOrder(order);
    return part;
  };
  SceneObject& tile = scene.AddChild("Tile");
  addPart(tile, "Signs/Tile", 0).SetColor(Color::Hex(0xFF7A59));
  SpriteRenderer& light = addPart(tile, "Signs/Backlight", 1);
  auto& self = canvas.Object().AddComponent<TileHelpHighlighter>();
  self.highlightRenderer = light;
  AddTextButton(canvas, "Flicker", "Call")
      .Dock(UI::Bottom)
      .At(-300, 40)
      .OnClick(self, &TileHelpHighlighter::PlayFlicker);
  AddTextButton(canvas, "Cancel", "Be quiet")
      .Dock(UI::Bottom)
      .At(300, 40)
      .OnClick(self, &TileHelpHighlighter::Cancel);
}

}  // namespace Workshop
