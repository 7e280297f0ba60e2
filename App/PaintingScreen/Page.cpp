#include "App/PaintingScreen/Page.h"

#include "App/PaintingScreen/PageCamera.h"
#include "App/PaintingScreen/Picture/ColoringPicture.h"
#include "App/Tools/Brushes/BucketPaper.h"
#include "Input/Raycaster.h"
#include "Physics/Collider.h"
#include "UI/UI.h"

namespace App::PaintingScreen {
namespace {

constexpr float FrameWidth = 0.22f;
constexpr float FrameThickness = 0.1f;  // seen at its lower edge

// As large as the page, and clear where nobody has painted.
void BuildCanvas(SceneObject& canvas, Vec2 page) {
  auto& controller = canvas.AddComponent<Painting::PaintablesController>();
  const SpriteRenderer& sheet = AddSheet(canvas, "Paint", ColoringPicture::PaintOrder, page);
  SceneObject& paint = sheet.Object();
  paint.Place().SetLocalPosition({0, 0, -1});
  paint.AddComponent<PaintableSprite>();
  controller.paintables.push_back(paint.AddComponent<PaintableTexture>());
  auto& collider = paint.AddComponent<BoxCollider>();
  collider.SetSize(sheet.Size());
  collider.isOnlyForCameraRays = true;
}

}  // namespace

SpriteRenderer& AddSprite(SceneObject& parent, const std::string& name, const std::string& sprite,
                          int order) {
  auto& renderer = parent.AddChild(name).AddComponent<SpriteRenderer>();
  renderer.SetSprite(UI::SpriteNamed(sprite));
  renderer.SetSortingOrder(order);
  return renderer;
}

void FitFrame(SpriteRenderer& frame, Vec2 page, float width, float scale) {
  frame.SetMode(SpriteMode::Sliced, page / scale + Vec2{2 * width, 2 * width + FrameThickness});
  frame.Place().SetLocalScale(scale);
  frame.Place().SetLocalPosition(Vec2{0, -FrameThickness / 2} * scale);
}

SpriteRenderer& AddSheet(SceneObject& parent, const std::string& name, int order, Vec2 page) {
  auto& sheet = AddSprite(parent, name, "UI/White", order);
  const Vec2 size = sheet.Size();
  sheet.Place().SetLocalScale({page.x / size.x, page.y / size.y});
  return sheet;
}

Camera& AddPageCamera(SceneObject& game, Vec2 page) {
  SceneObject& object = game.AddChild("Camera");
  auto& camera = object.AddComponent<Camera>();
  object.AddComponent<ColliderRaycaster>();
  auto& fit = object.AddComponent<PageCamera>();
  fit.page = page;
  fit.ground = AddSprite(object, "Ground", "Backgrounds/GameDefault", PageLayers::Ground).Object();
  return camera;
}

Camera& AddIconCamera(SceneObject& game, Vec2 page) {
  auto& camera = game.AddChild("Icon Camera").AddComponent<Camera>();
  camera.size = page.x / 2;
  camera.clearColor = White;
  camera.isMain = false;
  camera.SetEnabled(false);
  return camera;
}

Painting::PaintableCanvasProvider& AddPage(SceneObject& game, Camera& camera, Vec2 size) {
  FitFrame(AddSprite(game, "Frame", "UI/PageFrame", PageLayers::Frame), size, FrameWidth);
  SceneObject& page = game.AddChild("Page");
  AddSheet(page, "Paper", PageLayers::Paper, size);
  auto& canvas = page.AddComponent<Painting::PaintableCanvasProvider>();
  canvas.paintablesTemplate = [size](SceneObject& paint) { BuildCanvas(paint, size); };
  canvas.canvasParent = page;
  canvas.camera = camera;
  return canvas;
}

void AddBucketPaper(Painting::PaintableCanvasProvider& canvas, Vec2 size, Ref<SpriteRenderer> print) {
  canvas.paintablesTemplate = [size, print, addStrokes = canvas.paintablesTemplate](SceneObject& surfaces) {
    addStrokes(surfaces);
    auto& paintables = surfaces.Get<Painting::PaintablesController>().paintables;
    SceneObject& object = AddSheet(surfaces, "Poured", PageLayers::Poured, size).Object();
    object.AddComponent<PaintableSprite>();
    auto& poured = object.AddComponent<PaintableTexture>();
    poured.takesStrokes = false;
    auto& paper = object.AddComponent<Tools::BucketPaper>();
    paper.strokes = *paintables.front();
    paper.print = print;
    paintables.push_back(poured);
  };
}

LayerSelection& AddLayerSelection(SceneObject& page) {
  auto& layers = page.AddComponent<LayerSelection>();
  layers.mask = page.AddChild("Mask").AddComponent<PaintMask>();
  return layers;
}

}  // namespace App::PaintingScreen
