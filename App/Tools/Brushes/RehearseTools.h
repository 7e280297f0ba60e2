#pragma once
#include "Async/Task.h"
#include "Scene/SceneObject.h"

namespace App::Tools {

// For behind a game's curtain, when its page is there: each way of painting is tried out unseen, one a frame
// and once a run, so that the child's first touch with a tool is as quick as all others.
Engine::Task<> RehearseToolsAsync(Engine::Ref<Engine::SceneObject> game, Engine::CancellationToken token);

}  // namespace App::Tools
