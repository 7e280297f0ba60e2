#pragma once
#include "App/Modes/Coloring/Content/ColoringContentService.h"
#include "App/PaintingScreen/PaintingGameController.h"
#include "App/PaintingScreen/Picture/LayerSelection.h"
#include "App/PaintingScreen/Picture/PictureGameView.h"

namespace App::Coloring {

// Colouring a picture whose regions hold the paint in.
class ColoringGameController : public PaintingScreen::PaintingGameController {
 protected:
  std::string MenuScene() const override { return "ColoringMenu"; }
  std::string AnalyticsName() const override { return _contentService->Data().AnalyticsName(); }
  void SendStart() override { _analyticsSender->SendStartColoringGameEvent(AnalyticsName()); }
  void SendStop() override { _analyticsSender->SendStopColoringGameEvent(AnalyticsName()); }
  Task<> ShowPictureAsync(CancellationToken token) override;

 private:
  Needs<ColoringContentService> _contentService{*this};
  Needs<PaintingScreen::PictureGameView> _view{*this};
  Needs<PaintingScreen::LayerSelection> _layerSelection{*this};
};

}  // namespace App::Coloring
