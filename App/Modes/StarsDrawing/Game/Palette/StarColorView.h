#pragma once
#include "App/Modes/StarsDrawing/Game/Palette/ColorConfig.h"
#include "UI/UI.h"

namespace App::StarsDrawing {

// A star to choose a colour by. The chosen one is larger and turns slowly, as does the light behind it.
class StarColorView : public Component {
 public:
  Event<ColorConfig&> onClick;

  Required<UI::Image> lightBack{*this, "lightBack"}, icon{*this, "icon"};

  void Init(ColorConfig& config);
  void Select();
  void Unselect();

  void OnCreated() override;

 private:
  void InvokeClickEvent() { onClick(*_config); }
  void StopMoving();

  ColorConfig* _config = nullptr;
};

}  // namespace App::StarsDrawing
