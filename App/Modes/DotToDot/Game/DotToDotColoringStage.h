#pragma once
#include "App/Modes/DotToDot/Game/Picture/DotToDotPictureHolder.h"
#include "App/PaintingScreen/PaintingGameController.h"
#include "App/ThenColor/ColoringStage.h"

namespace App::DotToDot {

// The joined picture is a page to colour.
class DotToDotColoringStage : public ThenColor::ColoringStage {
 public:
  DotToDotColoringStage(ThenColor::ThenColorView& view, PaintingScreen::LayerSelection& layerSelection,
                        Painting::ParticlesPlayer& releaseParticles, ThenColor::ThenColorProgress& progress,
                        PaintingScreen::IClearProgressAnimator& clearProgressAnimator,
                        DotToDotPictureHolder& picture, Tools::ToolSize& toolSize)
      : ColoringStage(view, layerSelection, releaseParticles, progress, clearProgressAnimator),
        _picture(picture),
        _toolSize(toolSize) {}

  void OnEnter() override {
    _picture.picture->FastShowImage();
    _toolSize.SetValue(PaintingScreen::PaintingGameController::StartToolSizeValue);
    ColoringStage::OnEnter();
  }

 private:
  DotToDotPictureHolder& _picture;
  Tools::ToolSize& _toolSize;
};

}  // namespace App::DotToDot
