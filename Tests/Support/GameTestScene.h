#pragma once

namespace Play {

// "GameTest": a menu of two games, before there are modes. In one a sheet is drawn on, coloured and comes
// alive as a character does: two strokes end the first stage. It counts how often it was saved; an
// unfinished one can't be. The other game can't start.
void DefineGameTest();

}  // namespace Play
