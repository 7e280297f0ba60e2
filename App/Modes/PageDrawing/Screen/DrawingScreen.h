#pragma once
#include "App/Modes/PageDrawing/Screen/ChooseDrawingSavePopup.h"
#include "App/Modes/PageDrawing/Screen/GUIManager.h"
#include "App/Popups/PopupCanvasProvider.h"

namespace App::PageDrawing {

// All that is around a character that is drawn.
struct DrawingScreen {
  GUIManager& gui;
  ChooseDrawingSavePopup& savePopup;
  PaintingScreen::ClearButton& clearButton;
  PaintingScreen::ClearProgressPopup& clearPopup;
  Tools::ToolSwitchService& shelves;
  Popups::PopupCanvasProvider& popupCanvas;

  // For the mode's scope, which also needs an ICharacterDrawing, an IRecommendations and the tools' services.
  void Bind(Scope::Builder& builder) const;
};

// Below the mode's object while that is built. The touchable parts are shown while the character is alive.
DrawingScreen AddDrawingScreen(SceneObject& game, Component& animateButtons);

}  // namespace App::PageDrawing
