#pragma once
#include <string>

#include "Core/Event.h"
#include "Graphics/Texture.h"

namespace Toolkit {

using CustomKitEvent = Engine::Event<>;
using StringKitEvent = Engine::Event<const std::string&>;
using Texture2DKitEvent = Engine::Event<const std::string&, const Engine::Shared<Engine::Texture>&>;
template <class Asset>
using AssetKitEvent = Engine::Event<Asset&>;

}  // namespace Toolkit
