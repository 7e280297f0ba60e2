#pragma once
#include <string>

#include "Core/Event.h"
#include "Core/Run.h"

namespace App::ParentSettings {

// What parents do in their area and on the shelf of the maker's other apps, for whoever wants to hear of it.
struct ParentsAreaEvents {
  using Text = const std::string&;

  Engine::Event<> OnForParentsOpen, OnForParentsClose;
  Engine::Event<Text, Text> OnLinkClicked;  // its id and address

  // With the identifier of the app that is offered.
  Engine::Event<Text> OnShelfButtonShow, OnShelfButtonClick;
  Engine::Event<Text, int, bool, Text> OnGetNowButtonClicked;  // its position, whether it is installed, where
  Engine::Event<> OnShelfClosed;
  Engine::Event<> OnShelfParentalGateOpened, OnShelfParentalGatePassed;

  static ParentsAreaEvents& Current() { return Engine::OfRun<ParentsAreaEvents>(); }
};

}  // namespace App::ParentSettings
