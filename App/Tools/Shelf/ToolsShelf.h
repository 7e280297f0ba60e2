#pragma once
#include "App/Sounds/CommonSounds.h"
#include "App/Tools/Shelf/ColorPaletteView.h"
#include "App/Tools/Shelf/ShelfPaletteColors.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Tools {

// A shelf that slides in from the right edge.
class ToolsShelf : public Component {
 public:
  static float ButtonSize() { return Toolkit::ScreenUtils::FingerSizeUI(150); }
  static float Width() { return ButtonSize() + 22; }
  static float ShownX();  // where its right side is, from the screen's right edge
  static constexpr float AnimationTime = 0.9f;
  static constexpr float DistanceToInstantHide = 5;

  EaseFunction easeShow = Ease::OutSine, easeHide = Ease::InSine;
  Required<UI::RectTransform> shelf{*this, "shelf"};
  Required<SceneObject> container{*this, "container"};  // there while the shelf is out
  Required<Tools::ColorPaletteView> colorPaletteView{*this, "colorPaletteView"};
  Required<Tools::ShelfPaletteColors> shelfPaletteColors{*this, "shelfPaletteColors"};
  Required<UI::Button> bgLayerButton{*this, "bgLayerButton"};  // beside an open palette: closes it

  void SetDefaultTool(ToolsState state) { _tools->SetCurrentTool(_tools->Palettes().FirstTool(state)); }
  Task<> ShowAsync(float time, CancellationToken token);
  Task<> HideAsync(float time, CancellationToken token, bool withAnimation = true);
  virtual void OnColorSelected() = 0;

  void OnCreated() override;

 protected:
  void CatchTouches(bool isOn) { bgLayerButton->Picture().isTouchable = isOn; }
  virtual void CustomAwake() {}

  Needs<ToolDataHolder> _tools{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  CancellationSource _animationCts;  // of what moves on the shelf while it is out

 private:
  float HiddenX() const { return shelf->Size().x; }
  void KeepPlace();

  bool _isOut = false;
};

}  // namespace App::Tools
