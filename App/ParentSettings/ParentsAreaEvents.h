#pragma once
#include <string>

#include "Core/Event.h"
#include "Core/Run.h"

namespace App::ParentSettings {

// What parents do in their area and on the shelf of the maker's other apps, for whoever wants to hear of it.
struct ParentsAreaEvents {
  using Text = const std::string&;

  Engine::Event<> onForParentsOpen, onForParentsClose;
  Engine::Event<Text, Text> onLinkClicked;  // its id and address

  // With the identifier of the app that is offered.
  Engine::Event<Text> onShelfButtonShow, onShelfButtonClick;
  Engine::Event<Text, int, bool, Text> onGetNowButtonClicked;  // its position, whether it is installed, where
  Engine::Event<> onShelfClosed;
  Engine::Event<> onShelfParentalGateOpened, onShelfParentalGatePassed;

  static ParentsAreaEvents& Current() { return Engine::OfRun<ParentsAreaEvents>(); }
};

}  // namespace App::ParentSettings
