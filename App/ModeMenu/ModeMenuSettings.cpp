#include "App/ModeMenu/ModeMenuSettings.h"

#include "Scene/Scenes.h"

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

// A mode joins as soon as its menu exists.
ModeMenuSettings::ModeMenuSettings() : Modes(AllModes()) {
  std::erase_if(Modes, [](const ModeSettings& mode) { return !Scenes::Current().IsDefined(mode.SceneName); });
}

}  // namespace App::ModeMenu
