#include "App/Modes/Mandala/Menu/MandalaMenuScene.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Modes/Mandala/Menu/MandalaMenuController.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::Mandala {
namespace {

void BuildCard(SceneObject& card) {
  auto& self = card.AddComponent<Menus::GalleryCardView>();
  Menus::FillFramedCard(card, self);
  self._defaultIconImage->KeepProportions();
}

void BuildMandalaMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  auto& modeSwitcher = AddModeSwitcher(*menu.screen, *menu.scroll, menu.view->CardsParent());
  scene.AddScope([menu, &modeSwitcher](Scope::Builder& builder) {
    Menus::RegisterGalleryMenu(builder, menu, "MandalaCard", "MandalaMenuLifetimeScope");
    builder.RegisterInstance(modeSwitcher);
    builder.RegisterInstance(OfRun<MandalaCardsConfig>());
    builder.Register<MandalaGameKeyProvider>().As<Painting::IGameKeyProvider>();
    builder.Register<MandalaCardsDataProvider>();
    builder.Register<MandalaMenuController>();
  });
}

}  // namespace

void DefineMandalaMenu() {
  Templates::Current().Define("MandalaCard", BuildCard);
  Scenes::Current().Define("MandalaMenu", BuildMandalaMenu);
}

}  // namespace App::Mandala
