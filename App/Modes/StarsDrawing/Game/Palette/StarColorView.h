#pragma once
#include "App/Modes/StarsDrawing/Game/Palette/ColorConfig.h"
#include "UI/UI.h"

namespace App::StarsDrawing {

// A star to choose a colour by. The chosen one is larger and shines, and both turn slowly.
class StarColorView : public Component {
 public:
  Event<ColorConfig&> OnClick;

  Required<UI::Image> _light_back{*this, "_light_back"}, _icon{*this, "_icon"};

  void Init(ColorConfig& config);
  void Select();
  void Unselect();

  void OnCreated() override;

 private:
  void InvokeClickEvent() { OnClick(*_config); }
  void StopMoving();

  ColorConfig* _config = nullptr;
};

}  // namespace App::StarsDrawing
