#pragma once
#include "App/Modes/PageDrawing/Page/Variables.h"
#include "Graphics/Texture.h"
#include "Scene/SceneObject.h"

namespace Workshop {

// Shared values of other kinds than the app has.
using BoolVariable = App::PageDrawing::ValueVariable<bool>;
using ColorVariable = App::PageDrawing::ValueVariable<Engine::Color>;
using FloatVariable = App::PageDrawing::NumberVariable<float>;
using TemplateVariable = App::PageDrawing::ValueVariable<Engine::SceneObject::Builder>;
using StringVariable = App::PageDrawing::ValueVariable<std::string>;
using TextureVariable = App::PageDrawing::ValueVariable<Engine::Shared<Engine::Texture>>;

}  // namespace Workshop
