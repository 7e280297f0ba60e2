#pragma once
#include "App/Painting/Canvas/PaintableCanvasProviderAndroid.h"

namespace App::Painting {

// The canvas and its saves, for the scope of a mode. That must also have an IGameKeyProvider, an
// IContentServiceProvider and an ISnapshotService.
void BindProgressService(Engine::Scope::Builder& builder, PaintableCanvasProviderAndroid& canvas);

}  // namespace App::Painting
