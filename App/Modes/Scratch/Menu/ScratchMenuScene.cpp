#include "App/Modes/Scratch/Menu/ScratchMenuScene.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Modes/Scratch/Menu/ScratchMenuController.h"
#include "App/ThenColor/PictureCardView.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::Scratch {
namespace {

void BuildScratchMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  Menus::AddIconParticles(menu);
  scene.AddScope([menu](Scope::Builder& builder) {
    Menus::RegisterGalleryMenu(builder, menu, "ScratchCard", "ScratchMenuLifetimeScope");
    builder.RegisterInstance(OfRun<ScratchCardsConfiguration>());
    builder.Register<ScratchGameKeyProvider>().As<Painting::IGameKeyProvider>();
    builder.Register<ScratchCardsProvider>();
    builder.Register<ScratchMenuController>();
  });
}

}  // namespace

void DefineScratchMenu() {
  Templates::Current().Define("ScratchCard", ThenColor::BuildPictureCard);
  Scenes::Current().Define("ScratchMenu", BuildScratchMenu);
}

}  // namespace App::Scratch
