#pragma once

namespace Play {

// "ShellTest": a picture that the child may leave, error messages and the parents' switches for sounds,
// before there are screens that have them.
void DefineShellTest();

}  // namespace Play
