#pragma once
#include "App/Modes/Coloring/Content/ColoringCards.h"
#include "App/PaintingScreen/PaintingGameController.h"
#include "App/PaintingScreen/Picture/LayerSelection.h"
#include "App/PaintingScreen/Picture/PictureGameView.h"

namespace App::Coloring {

// Colouring a picture whose regions hold the paint in.
class ColoringGameController : public PaintingScreen::PaintingGameController {
 protected:
  Task<> ShowPictureAsync(CancellationToken token) override;

 private:
  Needs<ChosenColoring> _chosen{*this};
  Needs<PaintingScreen::PictureGameView> _view{*this};
  Needs<PaintingScreen::LayerSelection> _layerSelection{*this};
};

}  // namespace App::Coloring
