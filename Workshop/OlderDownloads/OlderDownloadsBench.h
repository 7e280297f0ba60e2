#pragma once
#include "Workshop/Bench.h"

namespace Workshop {

// A menu's item that downloads its scene, and the ways to two intros.
void BuildOlderDownloads(SceneObject& scene, UI::Canvas& canvas);

// The scenes "PlainIntro", "CustomIntro" and "Downloaded", to which all of them lead.
void DefineOlderIntros();

}  // namespace Workshop
