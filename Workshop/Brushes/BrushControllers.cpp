#include "Workshop/Brushes/BrushControllers.h"

namespace Workshop {

void BrushShapeController::Start() {
  view_.CreateButtons(config_.BrushShapes);
  view_.OnShapeSelected.Add(*this, &BrushShapeController::SelectShape);
  model_.CurrentShape.OnValueChanged.Add(*this, &BrushShapeController::Apply);
  switcher_.OnToolSwitched.Add(*this, &BrushShapeController::HandleToolSwitched);
  Apply(model_.CurrentShape.Value());
}

void BrushShapeController::SelectShape(int index) {
  if (index >= 0 && index < int(config_.BrushShapes.size()))
    model_.CurrentShape.SetValue(config_.BrushShapes[std::size_t(index)]);
}

void BrushShapeController::Apply(Shared<Texture> shape) {
  if (brush_) brush_->shape = std::move(shape);
}

void BrushShapeController::HandleToolSwitched(Tool& tool) {
  brush_ = tool.Object().GetComponent<DecalPainter>();
  Apply(model_.CurrentShape.Value());
}

void BrushPropertiesController::Start() {
  view_.OpacitySlider->Initialize(model_.Opacity);
  view_.RadiusSlider->Initialize(model_.Radius);
  model_.Opacity.OnValueChanged.Add(*this, &BrushPropertiesController::Apply);
  model_.Radius.OnValueChanged.Add(*this, &BrushPropertiesController::Apply);
  switcher_.OnToolSwitched.Add(*this, &BrushPropertiesController::HandleToolSwitched);
}

void BrushPropertiesController::Apply(float) {
  if (!brush_) return;
  brush_->opacity = model_.Opacity.Value();
  brush_->radius = model_.Radius.Value();
}

void BrushPropertiesController::HandleToolSwitched(Tool& tool) {
  brush_ = tool.Object().GetComponent<DecalPainter>();
  Apply(0);
}

void BrushBlendModeController::Start() {
  view_.BlendModeDropdown->SetSilently(int(brush_->blend));
  view_.BlendModeDropdown->Changed.Add(*this, &BrushBlendModeController::Apply);
}

void BrushConnectorController::Start() {
  view_.ConnectHitsToggle->Initialize(model_.ConnectHits);
  view_.ClipConnectedToggle->Initialize(model_.ClipConnected);
  model_.ConnectHits.OnValueChanged.Add(*this, &BrushConnectorController::Apply);
  model_.ClipConnected.OnValueChanged.Add(*this, &BrushConnectorController::Apply);
  Apply(true);
}

void BrushConnectorController::Apply(bool) {
  screen_->connector.connectHits = model_.ConnectHits.Value();
  screen_->connector.clipConnected = model_.ClipConnected.Value();
}

void BrushModifiersController::Start() {
  view_.RandomizeAngleToggle->Initialize(model_.RandomizeAngle);
  view_.RandomizeScaleToggle->Initialize(model_.RandomizeScale);
  view_.PaperTextureToggle->Initialize(model_.UsePaperTexture);
  model_.RandomizeAngle.OnValueChanged.Add(*this, &BrushModifiersController::ApplyAngle);
  model_.RandomizeScale.OnValueChanged.Add(*this, &BrushModifiersController::ApplyScale);
  model_.UsePaperTexture.OnValueChanged.Add(*this, &BrushModifiersController::ApplyPaper);
  switcher_.OnToolSwitched.Add(*this, &BrushModifiersController::HandleToolSwitched);
  ApplyPaper(model_.UsePaperTexture.Value());
}

void BrushModifiersController::Set(const PaintModifiers::Item& modifier, bool isOn) {
  if (!brush_) return;
  brush_->modifiers.Remove(modifier);
  if (isOn) brush_->modifiers.Add(modifier);
}

void BrushModifiersController::ApplyPaper(bool isOn) {
  if (brush_) brush_->tileTexture = isOn ? config_.PaperTexture : nullptr;
}

// Those that paint with a texture of their own keep it.
void BrushModifiersController::HandleToolSwitched(Tool& tool) {
  auto* brush = tool.Object().GetComponent<DecalPainter>();
  if (!brush || dynamic_cast<Pattern*>(&tool)) return;
  brush_ = brush;
  ApplyPaper(model_.UsePaperTexture.Value());
}

void BrushBehaviourController::Initialize() {
  view_.IntervalSlider->Initialize(model_.Interval);
  view_.HitLimitSlider->Initialize(model_.HitLimit);
  view_.FrequencyDropdown->Changed.Add(*this, &BrushBehaviourController::ApplyFrequency);
  model_.Interval.OnValueChanged.Add(*this, &BrushBehaviourController::ApplyInterval);
  model_.HitLimit.OnValueChanged.Add(*this, &BrushBehaviourController::ApplyHitLimit);
  switcher_.OnToolSwitched.Add(*this, &BrushBehaviourController::HandleToolSwitched);
  Read();
}

void BrushBehaviourController::Read() {
  model_.Frequency = screen_->frequency;
  view_.FrequencyDropdown->SetSilently(int(model_.Frequency));
  model_.Interval.SetValue(screen_->interval);
  model_.HitLimit.SetValue(float(screen_->connector.hitLimit));
}

void BrushBehaviourController::ApplyFrequency(int index) {
  screen_->frequency = model_.Frequency = HitFrequency(index);
}

void BrushBehaviourController::HandleToolSwitched(Tool& tool) {
  if (auto* screen = tool.Object().GetComponent<HitScreen>()) screen_ = screen;
  Read();
}

void BindBrushCreator(Scope::Builder& builder, BrushPanelSettings& settings, DecalPainter& brush,
                      HitScreen& screen, BrushDebugPanelView& view) {
  builder.RegisterInstance(settings.shapes);
  builder.RegisterInstance(settings.modifiers);
  builder.RegisterInstance(settings.connector);
  builder.RegisterInstance(brush);
  builder.RegisterInstance(screen);
  builder.RegisterInstance(view);
  builder.Register<BrushShapeModel>();
  builder.Register<BrushShapeController>();
  builder.Register<BrushPropertiesModel>();
  builder.Register<BrushPropertiesController>();
  builder.Register<BrushBlendModeController>();
  builder.Register<BrushConnectorModel>();
  builder.Register<BrushConnectorController>();
  builder.Register<BrushModifiersModel>();
  builder.Register<BrushModifiersController>();
  builder.Register<BrushBehaviourModel>();
  builder.Register<BrushBehaviourController>();
}

}  // namespace Workshop
