#include "App/Modes/DotToDot/Menu/DotToDotMenuScene.h"

#include "App/Menus/CardsGallery/CardsMenuController.h"
#include "App/Modes/DotToDot/Content/DotToDotCards.h"
#include "App/Modes/DotToDot/DotToDot.h"
#include "App/ThenColor/PictureCardView.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::DotToDot {
namespace {

using DotToDotMenuController = Menus::CardsMenuController<DotToDotCardData>;
using DotToDotCardView = ThenColor::PictureCardView;

void BuildDotToDotMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  Menus::AddIconParticles(menu);
  scene.AddScope([menu](Scope::Builder& builder) {
    const auto& pictures = OfRun<DotToDotCardsConfiguration>().cards;
    Menus::RegisterCardsMenu<DotToDotMenuController>(builder, menu, Describe(), pictures);
  });
}

void BuildCard(SceneObject& card) { ThenColor::FillPictureCard(card, card.AddComponent<DotToDotCardView>()); }

}  // namespace

void DefineDotToDotMenu() {
  Templates::Current().Define("DotToDotCard", BuildCard);
  Scenes::Current().Define("DotToDotMenu", BuildDotToDotMenu);
}

}  // namespace App::DotToDot
