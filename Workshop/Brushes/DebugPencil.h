#pragma once
#include "App/Tools/Brushes/BrushSet.h"
#include "App/Tools/Brushes/ToolsSwitcher.h"
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

// Swaps the pencil of a painting scene for one that paints by compute shaders, and back.
class DebugPencil : public Component {
 public:
  Required<UI::Toggle> toggle{*this, "toggle"};  // on: by compute shaders
  Required<App::Tools::ToolsSwitcher> switcher{*this, "switcher"};

  void OnCreated() override;

 private:
  void Swap(bool isByShader);

  Needs<App::Tools::ToolDataHolder> tools_{*this};
  Ref<SceneObject> pencil_;
};

// An older description of a tool's pictures and colours, which nothing reads any more.
struct ColorInfo {
  Color color;
  Shared<Sprite> pattern, paletteIcon, instrumentIcon;
  bool isSelected = false;

  bool HasPattern() const { return bool(pattern); }
};
struct InstrumentSettings {
  App::Tools::ToolType type = App::Tools::ToolType::Brush;
  Shared<Sprite> released, pressed, selected;
  std::vector<ColorInfo> colors;
};

}  // namespace Workshop
