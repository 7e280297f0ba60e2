#pragma once
#include "Core/Event.h"

namespace Toolkit {

using CustomKitEvent = Engine::Event<>;

}  // namespace Toolkit
