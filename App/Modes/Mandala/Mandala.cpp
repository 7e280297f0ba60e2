#include "App/Modes/Mandala/Mandala.h"

#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/Modes/Mandala/Game/MandalaGameplay.h"
#include "App/Modes/Mandala/Menu/MandalaMenuScene.h"

namespace App::Mandala {

void DefineMandala() {
  DefineMandalaMenu();
  DefineMandalaGameplay();
}

void RegisterMandalaServices(Engine::Scope::Builder& builder) { builder.Register<MandalaContentService>(); }

}  // namespace App::Mandala
