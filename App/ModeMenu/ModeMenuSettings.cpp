#include "App/ModeMenu/ModeMenuSettings.h"

#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::ModeMenu {

std::vector<ModeSettings> AllModes() {
  using enum GameModeName;
  return {
      {DrawingColoring, "MainMenu", "ModeCard_DoodleSheets", {"Sounds/ModeDrawingColoring"}},
      {Coloring, "ColoringMenu", "ModeCard_Coloring", {"Sounds/ModeColoring"}},
      {Scratch, "ScratchMenu", "ModeCard_Scratch", {"Sounds/ModeScratch"}},
      {ColorByNumber, "ColorByNumberMenu", "ModeCard_ColorByNumber", {"Sounds/ModeColorByNumber"}},
      {Mandala, "MandalaMenu", "ModeCard_Mandala", {"Sounds/ModeMandala"}},
      {FreeDrawing, "FreeDrawingMenu", "ModeCard_FreeDrawing", {"Sounds/ModeFreeDrawing"}},
      {PixelDrawing, "PixelDrawingMenu", "ModeCard_PixelDrawing", {"Sounds/ModePixelDrawing"}},
      {DotToDot, "DotToDotMenu", "ModeCard_DotToDot", {"Sounds/ModeDotToDot"}},
      {StarsDrawing, "StarsDrawingMenu", "ModeCard_StarsDrawing", {"Sounds/ModeStarsDrawing"}},
  };
}

// A mode joins as soon as its menu exists. The menus of characters can be tried before their game does.
ModeMenuSettings::ModeMenuSettings() : Modes(AllModes()) {
  std::erase_if(Modes, [](const ModeSettings& mode) { 
    const bool isPlayable = mode.GameModeName != GameModeName::DrawingColoring ||
                            Templates::Current().IsDefined("DoodleSheetsGameplay");
    return !isPlayable || !Scenes::Current().IsDefined(mode.SceneName);
  });
}

}  // namespace App::ModeMenu
