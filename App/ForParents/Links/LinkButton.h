#pragma once
#include "UI/UI.h"

namespace App::ForParents {

using namespace Engine;

// A wide button that opens one of the maker's own links; unseen as long as that has no address.
UI::Button& AddLinkButton(UI::Parent parent, const std::string& linkId, const std::string& term);

}  // namespace App::ForParents
