#include "Workshop/Brushes/BrushDebugPanelView.h"

namespace Workshop {
namespace {

constexpr float Width = 580, ShapeSize = 96;
constexpr float BesideTheButtons = 220;
constexpr Color Pink = Color::Hex(0xEF5B8C);

}  // namespace

void BrushDebugPanelView::TogglePanel() {
  isShown_ = !isShown_;
  KillTweens(panel->Object());
  UI::SlideXTo(*panel, isShown_ ? BesideTheButtons : -Width, AnimationDuration).Ease(Ease::InOutQuad);
}

void BrushDebugPanelView::ChooseShape(int index) {
  for (const auto& shape : container->Children())
    shape->Get<UI::Image>().Color(shape->Name() == std::to_string(index) ? Pink : Black);
  onShapeSelected(index);
}

void BrushDebugPanelView::CreateButtons(const std::vector<Shared<Texture>>& textures) {
  for (const auto& child : std::vector(container->Children())) child->Destroy();
  for (int i = 0; i < int(textures.size()); ++i) {
    if (!textures[std::size_t(i)]) continue;
    UI::Image& picture = UI::AddImage(*container, std::to_string(i)).Size(ShapeSize, ShapeSize).Color(Black);
    picture.SetSprite(MakeShared<Sprite>(textures[std::size_t(i)]));
    UI::AddText(picture, "Number", std::to_string(i))
        .Untouchable()
        .Dock(UI::BottomRight)
        .Size(40, 40)
        .FontSize(32)
        .Color(Color::Hex(0x2F7FD1));
    UI::MakeButton(picture).clicked.Add(Delegate<>(*this, [this, i] { ChooseShape(i); }));
  }
}

BrushDebugPanelView& AddBrushDebugPanel(UI::Parent canvas) {
  UI::Image& panel =
      UI::AddImage(canvas, "BrushPanel", "UI/Panel").Dock(UI::Left).Size(Width, 920).At(-Width, -45);
  auto& view = panel.Object().AddComponent<BrushDebugPanelView>();
  view.panel = panel.Box();
  view.toggleButton = UI::AddButton(canvas, "BrushSettings", "UI/ButtonSettings").Dock(UI::Left).At(30, -190);
  UI::Stack& rows = UI::AddColumn(panel, "Rows").Spacing(6).Dock(UI::Top).At(0, -30).Size(Width - 50, 860);
  view.container = UI::AddRow(rows, "Shapes").Size(Width - 50, ShapeSize + 8).Object();
  view.opacitySlider = AddParameterSlider(rows, "Opacity");
  view.radiusSlider = AddParameterSlider(rows, "Radius");
  view.blendModeDropdown = AddParameterDropdown(rows, "BlendMode", {"Normal", "Replace", "Initial"});
  view.randomizeAngleToggle = AddParameterToggle(rows, "RandomAngle");
  view.randomizeScaleToggle = AddParameterToggle(rows, "RandomScale");
  view.paperTextureToggle = AddParameterToggle(rows, "PaperTexture");
  view.connectHitsToggle = AddParameterToggle(rows, "ConnectHits");
  view.clipConnectedToggle = AddParameterToggle(rows, "ClipConnected");
  view.frequencyDropdown =
      AddParameterDropdown(rows, "Frequency", {"OnPress", "WhenMoved", "EveryFrame", "EveryInterval"});
  view.intervalSlider = AddParameterSlider(rows, "Interval");
  view.hitLimitSlider = AddParameterSlider(rows, "HitLimit");
  return view;
}

}  // namespace Workshop
