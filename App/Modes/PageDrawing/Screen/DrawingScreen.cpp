/*
 * Builds the objects around a character that is drawn and registers them for injection.
 * AddDrawingScreen creates the canvases, the exit with its back button, and the GUIManager with
 * its buttons, backdrop and layers, then returns the parts that are needed later. Bind hands those
 * parts to the scope, so it can only follow AddDrawingScreen. The backdrop's light and mascot
 * start inactive and are switched on by AnimationBackdrop.
 */
#include "App/Modes/PageDrawing/Screen/DrawingScreen.h"

#include "App/Tools/Shelf/ToolShelves.h"
#include "Assets/Resources.h"

namespace App::PageDrawing {

using PaintingScreen::AddSideButton, PaintingScreen::BackButton, PaintingScreen::ClearButton;
using PaintingScreen::ForthButton, PaintingScreen::PrevButton, PaintingScreen::UndoButton;

namespace {

// The blocker lies over the popups, 20 against 10, while -2 puts the white layer below the
// buttons.
constexpr int PopupsOrder = 10, BlockerOrder = 20, WhiteLayerOrder = -2;
constexpr int BackdropOrder = -100, MascotOrder = 100;  // behind the character, before it
constexpr float LightSize = 4000;                       // pixels, more than any screen shows
constexpr float BackHeight = 420, PreviousHeight = 210, UndoHeight = 0, ClearHeight = -420, NextHeight = -380;

// A single white pixel, its four bytes at 255, is scaled by 4000 to cover the screen. Its order is
// -99, just before the scenery at -100 and still behind the character. AnimationBackdrop::Flash
// switches it on and fades it.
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
  // As a child of the scenery the mascot moves with it; Show relies on this when it slides only
  // the scenery.
  auto& vexi = scenery.Object().AddChild("Vexi").AddComponent<SkeletonAnimation>();
  vexi.SetAsset(Resources::Load<SkeletonAsset>("VexiLom/VexiLom"));
  vexi.GetRenderer().SetSortingOrder(MascotOrder);
  vexi.Object().SetActive(false);
  self._animationBg = scenery;
  self._vexi = vexi;
  self._fadingBackground = AddLight(backdrop);
  // The backdrop object stays put while its child, the scenery, slides, so Show can take a steady
  // x from it.
  self._backgroundPositionHolder = backdrop;
  return self;
}

// The layer starts clear and untouchable, so it neither shows nor stops touches until its user
// changes that.
UI::Image& AddLayer(SceneObject& game, const std::string& name, int order) {
  return UI::AddImage(UI::AddCanvas(game, name, order), "Image").Color(Clear).Stretch().Untouchable();
}

}  // namespace

DrawingScreen AddDrawingScreen(SceneObject& game, Component& animateButtons) {
  UI::Canvas& screen = UI::AddCanvas(game, "Screen");
  UI::Canvas& popups = UI::AddCanvas(game, "Popups", PopupsOrder);
  auto& popupCanvas = popups.Object().AddComponent<Popups::PopupCanvasProvider>();
  popupCanvas.canvas = popups;

  auto& exit = screen.Object().AddComponent<DrawingScreenExit>();
  exit.backButton = AddSideButton<BackButton>(screen, "Back", "UI/ButtonBack", BackHeight);

  auto& gui = screen.Object().AddComponent<GUIManager>();
  gui.exit = exit;
  gui._animateButtonsView = animateButtons;
  gui.prevButton = AddSideButton<PrevButton>(screen, "Previous", "UI/ButtonPrevious", PreviousHeight);
  gui.undoButton = AddSideButton<UndoButton>(screen, "Undo", "UI/ButtonUndo", UndoHeight);
  gui.forthButton = AddSideButton<ForthButton>(screen, "Next", "UI/ButtonNext", NextHeight);
  gui._animationBg = AddBackdrop(game);
  gui._screenBlocker = AddLayer(game, "Blocker", BlockerOrder);
  gui._whiteLayer = AddLayer(game, "White Layer", WhiteLayerOrder);
  // The GUIManager gets no reference to this button; it shows it through the ClearProgressService,
  // which Bind sets up with the button and its popup.
  auto& clear = AddSideButton<ClearButton>(screen, "Clear", "UI/ButtonBin", ClearHeight);
  return {gui,
          AddChooseDrawingSavePopup(popups),
          clear,
          PaintingScreen::AddClearProgressPopup(popups),
          Tools::AddToolShelves(screen),
          popupCanvas};
}

void DrawingScreen::Bind(Scope::Builder& builder) const {
  builder.RegisterInstance(*gui.undoButton);
  builder.Register<PaintingScreen::UndoButtonService>();
  PaintingScreen::BindClearProgressService(builder, clearButton, clearPopup);
  builder.RegisterInstance(shelves);
  builder.RegisterInstance(popupCanvas).As<Popups::IPopupCanvasProvider>();
  builder.Register<Popups::ExitPopupController>();
  builder.RegisterInstance(gui);
}

}  // namespace App::PageDrawing
