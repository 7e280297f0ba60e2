#pragma once
#include <vector>

#include "Assets/TemplateReference.h"
#include "Audio/SoundEvent.h"

namespace App::ModeMenu {

using namespace Engine;

enum class GameModeName {
  DrawingColoring,
  FreeDrawing,
  Mandala,
  StarsDrawing,
  Coloring,
  PixelDrawing,
  ColorByNumber,
  DotToDot,
  Scratch,
};

struct ModeSettings {
  GameModeName GameModeName;
  std::string SceneName;  // what its card opens
  TemplateReference TemplateReference;
  SoundEvent ActionSE;  // heard with the card's action
};

// The modes in the order of their cards.
struct ModeMenuSettings {
  std::vector<ModeSettings> Modes;
  bool AddComingSoonInTheEnd = false;

  ModeMenuSettings();
  static ModeMenuSettings& Current() { return OfRun<ModeMenuSettings>(); }
};

// Every mode there will ever be.
std::vector<ModeSettings> AllModes();

}  // namespace App::ModeMenu
