#pragma once
#include <memory>
#include <string>

#include "App/Game/StateProvider.h"
#include "Core/Tracked.h"

namespace App::Game {

// One stage of a game. The one before owns it.
struct StateNode {
  std::shared_ptr<StateNode> next;
  StateNode* previous = nullptr;
  Game::State state = Game::State::MainMenu;
};

// Makes the chains that menus give to the GameStateService.
struct StateNodeData {
  // A mode with a single stage, then the menu.
  static std::shared_ptr<StateNode> Get(State state);
  // A character: it is drawn, or draws itself when the child drew it before; coloured; and comes alive.
  static std::shared_ptr<StateNode> Get(bool hasDrawnImage, bool skipColoring);
};

// Where the child is in the stages of the game. Whoever opens a game sets its chain before the scene "Game"
// is loaded; the game steps along it. A step beyond an end is logged and changes nothing.
class GameStateService : public Engine::Tracked, public IStateProvider {
 public:
  State CurrentState() const override { return _currentNode->state; }
  State PreviousState() const override { return _previousState; }
  State NextState() const;  // asked only where there is one

  void Initialize(std::shared_ptr<StateNode> head);
  void MoveNext();
  void MovePrevious();
  void ResetState();

 private:
  void MoveTo(StateNode* node, const std::string& direction);

  std::shared_ptr<StateNode> _head = std::make_shared<StateNode>();
  StateNode* _currentNode = _head.get();
  State _previousState = State::MainMenu;
};

}  // namespace App::Game
