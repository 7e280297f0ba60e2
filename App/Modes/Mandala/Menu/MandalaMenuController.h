#pragma once
#include "App/Menus/CardsGallery/GalleryMenuController.h"
#include "App/Modes/Mandala/Menu/ModeSwitcher.h"

namespace App::Mandala {

// Opens the picture that the child taps, and remembers its tab.
class MandalaMenuController : public Menus::GalleryMenuController {
 public:
  MandalaMenuController(Menus::GalleryServices& services, MandalaCardsDataProvider& dataProvider,
                        MandalaContentService& contentService, ModeSwitcher& modeSwitcher)
      : GalleryMenuController(services),
        _drawnImages(services.drawnImages),
        _dataProvider(dataProvider),
        _contentService(contentService),
        _modeSwitcher(modeSwitcher) {}

 protected:
  void SpawnCards() override;
  void Choose(const Menus::ICardData& card) override;
  void Subscribe() override;

 private:
  void SaveMode(MandalaMode mode);
  void SendProgress();

  Menus::DrawnImagesService& _drawnImages;
  MandalaCardsDataProvider& _dataProvider;
  MandalaContentService& _contentService;
  Ref<ModeSwitcher> _modeSwitcher;
};

}  // namespace App::Mandala
