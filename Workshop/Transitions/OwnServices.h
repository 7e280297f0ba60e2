#pragma once

namespace Workshop {

// Defines the scene "OwnServices". Its button and the back key use services of the scene's own to lead back,
// as in an app that has nothing but these.
void DefineOwnServices();

}  // namespace Workshop
