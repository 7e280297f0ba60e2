#pragma once
#include "UI/UI.h"
#include "Workshop/Brushes/BrushParameter.h"

namespace Workshop {

using namespace Engine;

// Each shows a parameter and changes it.

class ParameterSliderView : public Component {
 public:
  Required<UI::Slider> slider{*this, "slider"};
  Required<UI::Label> label{*this, "label"};

  void Initialize(BrushParameterFloat& parameter);
  void UpdateView(float value, bool updateSlider);

 private:
  void Follow(float value) { UpdateView(value, true); }
  BrushParameterFloat* parameter_ = nullptr;
};

class ParameterToggleView : public Component {
 public:
  Required<UI::Toggle> toggle{*this, "toggle"};
  Required<UI::Label> label{*this, "label"};

  void Initialize(BrushParameter<bool>& parameter);
  void UpdateView(bool value) { toggle->SetSilently(value); }

 private:
  BrushParameter<bool>* parameter_ = nullptr;
};

ParameterSliderView& AddParameterSlider(UI::Parent parent, const std::string& name);
ParameterToggleView& AddParameterToggle(UI::Parent parent, const std::string& name);
UI::Dropdown& AddParameterDropdown(UI::Parent parent, const std::string& name,
                                   std::vector<std::string> options);

}  // namespace Workshop
