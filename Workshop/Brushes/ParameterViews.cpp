#include "Workshop/Brushes/ParameterViews.h"

#include <cstdio>

#include "App/Shell/Ink.h"

namespace Workshop {
namespace {

using App::Shell::Ink;

constexpr float RowWidth = 520, RowHeight = 62;

UI::Label& AddLabel(UI::Parent row) {
  return UI::AddText(row, "Label")
      .Dock(UI::Left)
      .Size(250, RowHeight)
      .FontSize(26)
      .Color(Ink)
      .Align(TextAlign::Left);
}

std::string TextOf(float value) {
  char text[32];
  std::snprintf(text, sizeof(text), "%.2f", double(value));
  return text;
}

}  // namespace

void ParameterSliderView::Initialize(BrushParameterFloat& parameter) {
  parameter_ = &parameter;
  slider->Range(parameter.minValue, parameter.maxValue);
  UpdateView(parameter.Value(), true);
  slider->changed.Add(Delegate<float>(*this, [this](float value) { parameter_->SetValue(value); }));
  parameter.onValueChanged.Add(*this, &ParameterSliderView::Follow);
}

void ParameterSliderView::UpdateView(float value, bool updateSlider) {
  if (updateSlider) slider->SetSilently(value);
  label->Say(parameter_->displayName + " " + TextOf(value));
}

void ParameterToggleView::Initialize(BrushParameter<bool>& parameter) {
  parameter_ = &parameter;
  label->Say(parameter.displayName);
  UpdateView(parameter.Value());
  toggle->changed.Add(Delegate<bool>(*this, [this](bool value) { parameter_->SetValue(value); }));
  parameter.onValueChanged.Add(*this, &ParameterToggleView::UpdateView);
}

ParameterSliderView& AddParameterSlider(UI::Parent parent, const std::string& name) {
  SceneObject& row = UI::AddObject(parent, name);
  UI::RectOf(row).Size({RowWidth, RowHeight});
  auto& view = row.AddComponent<ParameterSliderView>();
  view.label = AddLabel(row);
  view.slider = UI::AddSlider(row, "Slider").Dock(UI::Right).Width(250);
  view.slider->look->SetColor(Color::Hex(0xEF5B8C));
  return view;
}

ParameterToggleView& AddParameterToggle(UI::Parent parent, const std::string& name) {
  SceneObject& row = UI::AddObject(parent, name);
  UI::RectOf(row).Size({RowWidth, RowHeight});
  auto& view = row.AddComponent<ParameterToggleView>();
  view.label = AddLabel(row);
  view.toggle =
      UI::AddToggle(row, "Toggle", "UI/SwitchTrackOff", "UI/SwitchTrackOn").Dock(UI::Right).Scale(0.5f);
  return view;
}

UI::Dropdown& AddParameterDropdown(UI::Parent parent, const std::string& name,
                                   std::vector<std::string> options) {
  return UI::AddDropdown(parent, name).Size(RowWidth, RowHeight).Options(std::move(options));
}

}  // namespace Workshop
