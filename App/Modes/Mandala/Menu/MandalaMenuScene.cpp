#include "App/Modes/Mandala/Menu/MandalaMenuScene.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Modes/Mandala/Mandala.h"
#include "App/Modes/Mandala/Menu/MandalaCardView.h"
#include "App/Modes/Mandala/Menu/MandalaMenuController.h"
#include "Scene/Scenes.h"

namespace App::Mandala {
namespace {

void BuildMandalaMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  Menus::AddIconParticles(menu);
  auto& modeSwitcher = AddModeSwitcher(*menu.screen, *menu.scroll, menu.view->CardsParent());
  scene.AddScope([menu, &modeSwitcher](Scope::Builder& builder) {
    Menus::RegisterGalleryMenu(builder, menu, Describe());
    builder.RegisterInstance(modeSwitcher);
    builder.RegisterInstance(OfRun<MandalaCardsConfig>());
    builder.Register<MandalaCardsDataProvider>();
    builder.Register<MandalaMenuController>();
  });
}

}  // namespace

void DefineMandalaMenu() {
  DefineMandalaCard();
  Scenes::Current().Define("MandalaMenu", BuildMandalaMenu);
}

}  // namespace App::Mandala
