#pragma once
#include <string>
#include <vector>

#include "Assets/TemplateReference.h"

namespace App::Game {

using namespace Engine;

// Which game the scene "Game" plays: menus choose, the scene asks.
class IGameplayProvider {
 public:
  virtual ~IGameplayProvider() = default;
  virtual void SetCurrentGameplayID(const std::string& id) = 0;  // a failure for an unknown one
  virtual TemplateReference GetCurrentGameplay() const = 0;      // none before the first choice
};

struct GameplayWithId {
  TemplateReference Gameplay;
  std::string Id;
};

// The run's one. Each mode defines the template that is named here for it. A choice stays until the next one.
class GameplaySequenceData : public IGameplayProvider {
 public:
  static GameplaySequenceData& Current() { return OfRun<GameplaySequenceData>(); }

  std::vector<GameplayWithId> _gameplayCollection{
      {"DoodleSheetsGameplay", "DoodleSheets"}, {"ColoringGameplay", "Coloring"},
      {"MandalaGameplay", "Mandala"},           {"FreeDrawingGameplay", "FreeDrawing"},
      {"ScratchGameplay", "Scratch"},           {"ColorByNumberGameplay", "ColorByNumber"},
      {"PixelDrawingGameplay", "PixelDrawing"}, {"DotToDotGameplay", "DotToDot"},
      {"StarsDrawingGameplay", "StarsDrawing"},
  };

  void SetCurrentGameplayID(const std::string& id) override;
  TemplateReference GetCurrentGameplay() const override { return _currentGameplay; }

 private:
  TemplateReference _currentGameplay;
};

}  // namespace App::Game
