#include "App/Modes/Scratch/Menu/ScratchMenuScene.h"

#include "App/Menus/CardsGallery/CardsMenuController.h"
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Modes/Scratch/Scratch.h"
#include "App/ThenColor/PictureCardView.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::Scratch {
namespace {

using ScratchMenuController = Menus::CardsMenuController<ScratchCardData>;
using ScratchGalleryCardView = ThenColor::PictureCardView;

void BuildScratchMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  Menus::AddIconParticles(menu);
  scene.AddScope([menu](Scope::Builder& builder) {
    const auto& pictures = OfRun<ScratchCardsConfiguration>().pictures;
    Menus::RegisterCardsMenu<ScratchMenuController>(builder, menu, Describe(), pictures);
  });
}

void BuildCard(SceneObject& card) {
  ThenColor::FillPictureCard(card, card.AddComponent<ScratchGalleryCardView>());
}

}  // namespace

void DefineScratchMenu() {
  Templates::Current().Define("ScratchCard", BuildCard);
  Scenes::Current().Define("ScratchMenu", BuildScratchMenu);
}

}  // namespace App::Scratch
