#pragma once
#include "Workshop/Brushes/ParameterViews.h"

namespace Workshop {

// For those who make brushes: slides in with all settings of the one in hand.
class BrushDebugPanelView : public Component {
 public:
  static constexpr float AnimationDuration = 0.3f;

  Event<int> OnShapeSelected;
  Required<UI::Button> toggleButton{*this, "toggleButton"};
  Required<UI::RectTransform> panel{*this, "panel"};
  Required<SceneObject> container{*this, "container"};  // of the shapes
  Required<ParameterSliderView> OpacitySlider{*this, "OpacitySlider"}, RadiusSlider{*this, "RadiusSlider"};
  Required<ParameterSliderView> IntervalSlider{*this, "IntervalSlider"},
      HitLimitSlider{*this, "HitLimitSlider"};
  Required<ParameterToggleView> RandomizeAngleToggle{*this, "RandomizeAngleToggle"};
  Required<ParameterToggleView> RandomizeScaleToggle{*this, "RandomizeScaleToggle"};
  Required<ParameterToggleView> PaperTextureToggle{*this, "PaperTextureToggle"};
  Required<ParameterToggleView> ConnectHitsToggle{*this, "ConnectHitsToggle"};
  Required<ParameterToggleView> ClipConnectedToggle{*this, "ClipConnectedToggle"};
  Required<UI::Dropdown> FrequencyDropdown{*this, "FrequencyDropdown"},
      BlendModeDropdown{*this, "BlendModeDropdown"};

  void TogglePanel();
  void CreateButtons(const std::vector<Shared<Texture>>& textures);
  void OnCreated() override { toggleButton->OnClick(*this, &BrushDebugPanelView::TogglePanel); }

 private:
  void ChooseShape(int index);
  bool isShown_ = false;
};

// Beyond the left edge, with a button to bring it.
BrushDebugPanelView& AddBrushDebugPanel(UI::Parent canvas);

}  // namespace Workshop
