#include "App/Modes/Coloring/Menu/ColoringMenuScene.h"

#include "App/Menus/CardsGallery/CardsMenuController.h"
#include "App/Modes/Coloring/Coloring.h"
#include "App/Modes/Coloring/Content/ColoringCards.h"
#include "Assets/SettingsAssets.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::Coloring {
namespace {

using ColoringMenuController = Menus::CardsMenuController<ColoringCardData>;
using ColoringCardView = Menus::GalleryCardView;

void BuildColoringMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  scene.AddScope([menu](Scope::Builder& builder) {
    const auto& pictures = SettingsAssets::Get<ColoringCardsConfig>("ColoringCards").pictures;
    Menus::RegisterCardsMenu<ColoringMenuController>(builder, menu, Describe(), pictures);
  });
}

void BuildCard(SceneObject& card) { Menus::FillFramedCard(card, card.AddComponent<ColoringCardView>()); }

}  // namespace

void DefineColoringMenu() {
  Templates::Current().Define("ColoringCard", BuildCard);
  Scenes::Current().Define("ColoringMenu", BuildColoringMenu);
}

}  // namespace App::Coloring
