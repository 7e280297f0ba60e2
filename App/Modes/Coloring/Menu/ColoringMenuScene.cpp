#include "App/Modes/Coloring/Menu/ColoringMenuScene.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Modes/Coloring/Menu/ColoringMenuController.h"
#include "Assets/SettingsAssets.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::Coloring {
namespace {

void BuildColoringMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  scene.AddScope([menu](Scope::Builder& builder) {
    Menus::RegisterGalleryMenu(builder, menu, "ColoringCard", "ColoringMenuLifetimescope");
    builder.RegisterInstance(SettingsAssets::Get<ColoringCardsConfig>("ColoringCards"));
    builder.Register<InBuildColoringDataProvider>().As<IColoringCardsDataProvider>();
    builder.Register<ColoringGameKeyProvider>().As<Painting::IGameKeyProvider>();
    builder.Register<ColoringMenuController>();
  });
}

void BuildCard(SceneObject& card) {
  Menus::FillFramedCard(card, card.AddComponent<Menus::GalleryCardView>());
}

}  // namespace

void DefineColoringMenu() {
  Templates::Current().Define("ColoringCard", BuildCard);
  Scenes::Current().Define("ColoringMenu", BuildColoringMenu);
}

}  // namespace App::Coloring
