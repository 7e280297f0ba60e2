#pragma once
#include <string>

namespace App::Game {

// What the child is in the middle of: a stage of a drawing, or a mode that has only one.
enum class State {
  MainMenu = 0,
  Gallery = 1,
  Drawing = 2,
  AutoDrawing = 3,
  Coloring = 4,
  Animation = 5,
  FreeDrawing = 6,
  Mandala = 7,
  StarsDrawing = 8,
  ColoringMechanic = 9,
  PixelDrawing = 10,
  ColorByNumber = 11,
  DotToDot = 12,
  Scratch = 13,
};
std::string NameOf(State state);

class IStateProvider {
 public:
  virtual ~IStateProvider() = default;
  virtual State CurrentState() const = 0;
  virtual State PreviousState() const = 0;
};

}  // namespace App::Game
