#pragma once
#include "App/Menus/CardsGallery/GalleryMenuController.h"
#include "App/Modes/Coloring/Content/ColoringContentService.h"

namespace App::Coloring {

// Opens the picture that the child taps.
class ColoringMenuController : public Menus::GalleryMenuController {
 public:
  ColoringMenuController(Menus::GalleryServices& services, IColoringCardsDataProvider& dataProvider,
                         ColoringContentService& contentService)
      : GalleryMenuController(services, "Coloring", Game::State::ColoringMechanic),
        _dataProvider(dataProvider),
        _contentService(contentService) {}

  void Start() override { View().SpawnCards(_dataProvider.GetCardsData().Cards); }

 protected:
  void Choose(const Menus::ICardData& card) override {
    _contentService.SetCardData(dynamic_cast<const ColoringCardData&>(card));
  }

 private:
  IColoringCardsDataProvider& _dataProvider;
  ColoringContentService& _contentService;
};

}  // namespace App::Coloring
