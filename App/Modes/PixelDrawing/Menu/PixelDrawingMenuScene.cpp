#include "App/Modes/PixelDrawing/Menu/PixelDrawingMenuScene.h"

#include "App/Menus/CardsGallery/CardsMenuController.h"
#include "App/Modes/PixelDrawing/Menu/PixelDrawingCardView.h"
#include "App/Modes/PixelDrawing/Menu/PixelScrollMemory.h"
#include "App/Modes/PixelDrawing/PixelDrawing.h"
#include "Scene/Scenes.h"

namespace App::PixelDrawing {
namespace {

using PixelDrawingMenuController = Menus::CardsMenuController<PixelDrawingCardData>;

void BuildPixelDrawingMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene);
  menu.scroll->Object().AddComponent<ScrollAutoAnimator>();
  scene.AddScope([menu](Scope::Builder& builder) {
    const auto& pictures = OfRun<PixelDrawingCardsConfig>().pictures;
    Menus::RegisterCardsMenu<PixelDrawingMenuController>(builder, menu, Describe(), pictures);
    builder.Register<PixelScrollMemory>().With(menu.scroll).As<Menus::IScrollPositionSaverService>();
    builder.RegisterInstance(OfRun<PixelDrawingGameSounds>());
  });
}

}  // namespace

void DefinePixelDrawingMenu() {
  DefinePixelDrawingCard();
  Scenes::Current().Define("PixelDrawingMenu", BuildPixelDrawingMenu);
}

}  // namespace App::PixelDrawing
