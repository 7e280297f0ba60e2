#pragma once

namespace Play {

// "ShellTest": a scene with the question before leaving a game, the error messages, and the parents' switches
// for sounds.
void DefineShellTest();

}  // namespace Play
