#include "App/Modes/Characters/Screen/DrawingScreen.h"

namespace App::Characters {

using PaintingScreen::AddSideButton, PaintingScreen::NextStageButton, PaintingScreen::PreviousStageButton;

namespace {

constexpr int WhiteLayerOrder = -2;
constexpr int BackdropOrder = -100, MascotOrder = 100;  // behind the character and in front of it
constexpr float LightSize = 4000;                       // pixels, more than any screen shows
constexpr float PreviousHeight = 190, NextHeight = -380;

SpriteRenderer& AddLight(SceneObject& backdrop) {
  Image white(1, 1);
  white.bytes.assign(4, 255);
  auto& light = backdrop.AddChild("Light").AddComponent<SpriteRenderer>();
  light.SetSprite(MakeShared<Sprite>(MakeShared<Texture>(white)));
  light.SetSortingOrder(BackdropOrder + 1);
  light.Place().SetLocalScale(LightSize);
  light.Object().SetActive(false);
  return light;
}

AnimationBackdrop& AddBackdrop(SceneObject& game) {
  SceneObject& backdrop = game.AddChild("Animation Backdrop");
  auto& self = backdrop.AddComponent<AnimationBackdrop>();
  auto& scenery = backdrop.AddChild("Scenery").AddComponent<SpriteRenderer>();
  scenery.SetSortingOrder(BackdropOrder);
  scenery.material = OpaqueMaterial();
  auto& vexi = scenery.Object().AddChild("Vexi").AddComponent<SkeletonAnimation>();
  vexi.SetAsset(CompanionNamed("VexiLom/VexiLom"));
  vexi.GetRenderer().SetSortingOrder(MascotOrder);
  vexi.Object().SetActive(false);
  self.animationBg = scenery;
  self.vexi = vexi;
  self.fadingBackground = AddLight(backdrop);
  self.backgroundPositionHolder = backdrop;
  return self;
}

UI::Image& AddWhiteLayer(SceneObject& game) {
  UI::Canvas& canvas = UI::AddCanvas(game, "White Layer", WhiteLayerOrder);
  return UI::AddImage(canvas, "Image").Color(Clear).Stretch().Untouchable();
}

}  // namespace

PaintingScreen::PaintingButtons AddDrawingScreen(SceneObject& game, CharacterGameView& view) {
  const PaintingScreen::PaintingButtons buttons = PaintingScreen::AddPaintingButtons(game, view);
  view.previousStageButton =
      AddSideButton<PreviousStageButton>(*buttons.screen, "Previous", "UI/ButtonPrevious", PreviousHeight);
  view.previousStageButton->coloringSpriteOff = UI::SpriteNamed("UI/ButtonPaint");
  view.previousStageButton->coloringSpriteOn = UI::SpriteNamed("UI/ButtonPaintPressed");
  view.nextStageButton = AddSideButton<NextStageButton>(*buttons.screen, "Next", "UI/ButtonNext", NextHeight);
  view.animationBg = AddBackdrop(game);
  view.whiteLayer = AddWhiteLayer(game);
  return buttons;
}

}  // namespace App::Characters
