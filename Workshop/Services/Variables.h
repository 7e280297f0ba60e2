#pragma once
#include "App/Modes/Characters/Page/Variables.h"
#include "Graphics/Texture.h"
#include "Scene/SceneObject.h"

namespace Workshop {

// Shared values of other kinds than the app has.
using BoolVariable = App::Characters::ValueVariable<bool>;
using ColorVariable = App::Characters::ValueVariable<Engine::Color>;
using FloatVariable = App::Characters::NumberVariable<float>;
using TemplateVariable = App::Characters::ValueVariable<Engine::SceneObject::Builder>;
using StringVariable = App::Characters::ValueVariable<std::string>;
using TextureVariable = App::Characters::ValueVariable<Engine::Shared<Engine::Texture>>;

}  // namespace Workshop
