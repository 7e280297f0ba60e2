#pragma once

namespace Workshop {

// The scene "OwnServices", as in an app that has nothing but changes of scene and the back key: both lead
// back by services of its own.
void DefineOwnServices();

}  // namespace Workshop
