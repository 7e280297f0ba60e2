#include "App/Game/GameStateService.h"

#include <array>
#include <initializer_list>
#include <string>

#include "Core/Failure.h"
#include "Core/Log.h"

namespace App::Game {
namespace {

constexpr std::array Names{"MainMenu",     "Gallery",       "Drawing",  "AutoDrawing",  "Coloring",
                           "Animation",    "FreeDrawing",   "Mandala",  "StarsDrawing", "ColoringMechanic",
                           "PixelDrawing", "ColorByNumber", "DotToDot", "Scratch"};

std::shared_ptr<StateNode> Chain(std::initializer_list<State> states) {
  const auto head = std::make_shared<StateNode>();
  head->state = *states.begin();
  StateNode* last = head.get();
  for (auto state = states.begin() + 1; state != states.end(); ++state) {
    last->next = std::make_shared<StateNode>();
    last->next->previous = last;
    last = last->next.get();
    last->state = *state;
  }
  return head;
}

}  // namespace

std::string NameOf(State state) { return Names.at(std::size_t(state)); }

std::shared_ptr<StateNode> StateNodeData::Get(State state) { return Chain({state, State::MainMenu}); }

std::shared_ptr<StateNode> StateNodeData::Get(bool hasDrawnImage, bool skipColoring) {
  const State first = hasDrawnImage ? State::AutoDrawing : State::Drawing;
  if (skipColoring) return Chain({first, State::Animation});
  return Chain({first, State::Coloring, State::Animation});
}

State GameStateService::NextState() const {
  if (!_currentNode->next) throw Engine::Failure("nothing follows " + NameOf(CurrentState()));
  return _currentNode->next->state;
}

void GameStateService::Initialize(std::shared_ptr<StateNode> head) {
  _head = std::move(head);
  ResetState();
  const std::string next = _head->next ? NameOf(_head->next->state) : "none";
  Engine::Log::Info("GameStateService Initialize == " + NameOf(CurrentState()) + ", next == " + next);
}

void GameStateService::ResetState() {
  _currentNode = _head.get();
  _previousState = State::Gallery;
}

void GameStateService::MoveNext() { MoveTo(_currentNode->next.get(), "Next"); }
void GameStateService::MovePrevious() { MoveTo(_currentNode->previous, "Previous"); }

void GameStateService::MoveTo(StateNode* node, const std::string& direction) {
  const std::string message = "GameStateService " + direction + " node == ";
  const std::string current = ", current == " + NameOf(CurrentState());
  if (!node) return Engine::Log::Error(message + "null" + current);
  Engine::Log::Info(message + NameOf(node->state) + current);
  _previousState = CurrentState();
  _currentNode = node;
}

}  // namespace App::Game
