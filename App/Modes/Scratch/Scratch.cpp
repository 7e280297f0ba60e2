#include "App/Modes/Scratch/Scratch.h"

#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Modes/Scratch/Game/ScratchGameplay.h"
#include "App/Modes/Scratch/Menu/ScratchMenuScene.h"

namespace App::Scratch {

void DefineScratch() {
  DefineScratchMenu();
  DefineScratchGameplay();
}

void RegisterScratchServices(Engine::Scope::Builder& builder) { builder.Register<ScratchContentService>(); }

}  // namespace App::Scratch
