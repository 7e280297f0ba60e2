#pragma once
#include "Graphics/Texture.h"
#include "Scene/SceneObject.h"
#include "Toolkit/Variables/Variables.h"

namespace Workshop {

// Shared values of other kinds than the app has.
using BoolVariable = Toolkit::ValueVariable<bool>;
using ColorVariable = Toolkit::ValueVariable<Engine::Color>;
using FloatVariable = Toolkit::NumberVariable<float>;
using TemplateVariable = Toolkit::ValueVariable<Engine::SceneObject::Builder>;
using StringVariable = Toolkit::ValueVariable<std::string>;
using TextureVariable = Toolkit::ValueVariable<Engine::Shared<Engine::Texture>>;

}  // namespace Workshop
