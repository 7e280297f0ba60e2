#include "Workshop/Brushes/BrushesBench.h"

#include "Graphics/Camera.h"
#include "Painting/PaintingState.h"
#include "Workshop/Brushes/FadeInModifier.h"
#include "Workshop/Brushes/Paintable.h"
#include "Workshop/Brushes/TextureMaskUtil.h"
#include "Workshop/Compute/ComputeShaderSupportChecker.h"
#include "Workshop/Compute/StandardStrokeProcessor.h"
#include "Workshop/Touch/DrawingWords.h"

namespace Workshop {
namespace {

class ComputeVerdict : public Component {
 public:
  void OnStart() override { Tell().Forget(); }

 private:
  Task<> Tell() {
    const bool isSupported = co_await _checker->Check();
    Object().Get<UI::Label>().Say(isSupported ? "This device can paint by compute shaders"
                                              : "This device can't paint by compute shaders");
  }

  Needs<ComputeShaderSupportChecker> _checker{*this};
};

void AddMaskedPicture(UI::Canvas& canvas) {
  constexpr int Alpha = 3;
  Image picture = UI::SpriteNamed("Worlds/Animals/icon")->GetTexture()->Read();
  TextureMaskUtil::ApplyMask(picture, UI::SpriteNamed("UI/Heart")->GetTexture()->Read(), Alpha);
  UI::AddImage(canvas, "Masked")
      .Sprite(MakeShared<Sprite>(MakeShared<Texture>(picture)))
      .At(350, 60)
      .Size(420, 420);
  UI::AddText(canvas, "Caption", "A picture, cut by a mask")
      .At(350, -210)
      .Size(560, 60)
      .FitFont(36)
      .Color(Ink);
}

void AddTile(SceneObject& scene, int column, int row) {
  const Camera& camera = scene.FindChild("Camera")->Get<Camera>();
  SceneObject& tile = scene.AddChild("Tile");
  tile.AddComponent<Paintable>().Initialize({float(column), float(row)}, camera,
                                            UI::SpriteNamed("UI/White")->GetTexture());
  auto& surface = tile.Get<PaintableTexture>();
  surface.SetInitial((row + column) % 2 ? White : Color::Hex(0xF3E6CF));  // to be told apart
  surface.Clear();
}

void AddTiles(SceneObject& scene) {
  for (int row = 0; row < Paintable::TilesAcross(); ++row)
    for (int column = 0; column < Paintable::TilesAcross(); ++column) AddTile(scene, column, row);
}

SceneObject& AddFadingBrush(SceneObject& scene) {
  SceneObject& brush = scene.AddChild("Fading Brush");
  brush.AddComponent<HitScreen>();
  auto& painter = brush.AddComponent<DecalPainter>();
  painter.radius = 0.4f;
  painter.color = Color::Hex(0xEF5B8C);
  brush.AddComponent<FadeInModifierHandler>().opacityAmplificationStep = 0.02f;
  return brush;
}

SceneObject& AddDabbingBrush(SceneObject& scene) {
  SceneObject& brush = scene.AddChild("Dabbing Brush");
  brush.SetActive(false);
  brush.AddComponent<HitScreen>();
  auto& painter = brush.AddComponent<ComputePainter>();
  painter.brushShapeTexture = UI::SpriteNamed("Tools/TipRoundHard")->GetTexture();
  painter.brushColor = Ink;
  painter.brushRadius = 0.012f;
  brush.AddComponent<StandardStrokeProcessor>();
  return brush;
}

void BuildTiledCanvas(SceneObject& scene, UI::Canvas& canvas) {
  AddTiles(scene);
  SceneObject &fading = AddFadingBrush(scene), &dabbing = AddDabbingBrush(scene);
  const bool canCompute = ComputeShader::IsSupported();
  UI::Toggle& toggle =
      AddSwitch(canvas, "Dabs", canCompute ? "Dabs by compute shaders" : "No compute shaders here")
          .Interactable(canCompute)
          .Dock(UI::BottomLeft)
          .At(30, 30);
  toggle.changed.Add(canvas,
                     [&fading, &dabbing](bool isOn) { fading.SetActive(!isOn), dabbing.SetActive(isOn); });
  UI::AddButton(canvas, "Undo", "UI/ButtonUndo").Dock(UI::Left).At(30, 0).OnClick(canvas, [] {
    PaintingState::Current().Undo();
  });
  auto& words = AddDrawingWords<DrawingStateProvider3D>(canvas);
  words.provider.onTap.Add(words, &DrawingWords<DrawingStateProvider3D>::CountTap);
}

}  // namespace

void BuildBrushes(SceneObject& scene, UI::Canvas& canvas) {
  UI::Stack& ways = UI::AddColumn(canvas, "Ways").Spacing(30).At(-330, 0).Size(560, 610);
  AddWayTo(ways, "PaintingTest", "All tools of the shelf");
  AddWayTo(ways, "BrushTest", "Settings of a brush");
  AddWayTo(ways, "ComputeTest", "Tools by compute shaders").Interactable(ComputeShader::IsSupported());
  AddWayTo(ways, "TiledCanvas", "Tiles, strokes that fade in");
  AddMaskedPicture(canvas);
  UI::AddText(canvas, "Verdict")
      .At(0, -420)
      .Size(1200, 70)
      .FitFont(40)
      .Color(Ink)
      .Object()
      .AddComponent<ComputeVerdict>();
  scene.AddScope([](Scope::Builder& builder) {
    builder.RegisterInstance(std::make_shared<ComputeShaderSupportCheckerConfig>());
    builder.Register<ComputeShaderSupportChecker>();
  });
}

void DefineTiledCanvas() {
  Bench{"TiledCanvas", "A canvas of tiles", BuildTiledCanvas, true,
        "Each stroke begins as nothing and grows while the finger stays down."}
      .Define();
}

}  // namespace Workshop
