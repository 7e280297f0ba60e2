#pragma once
#include "App/Menus/CardsGallery/GalleryMenuController.h"
#include "App/Modes/Mandala/Menu/ModeSwitcher.h"

namespace App::Mandala {

// Opens the picture that the child taps, and remembers its tab.
class MandalaMenuController : public Menus::GalleryMenuController {
 public:
  MandalaMenuController(Menus::GalleryServices& services, MandalaCardsDataProvider& dataProvider,
                        ChosenMandala& chosen, ModeSwitcher& modeSwitcher)
      : GalleryMenuController(services),
        _drawnPictures(services.drawnPictures),
        _dataProvider(dataProvider),
        _chosen(chosen),
        _modeSwitcher(modeSwitcher) {}

 protected:
  void SpawnCards() override;
  void Choose(const Menus::ICardData& card) override;
  void Subscribe() override;

 private:
  void SaveMode(MandalaMode mode);
  void SendProgress();

  Menus::DrawnPictures& _drawnPictures;
  MandalaCardsDataProvider& _dataProvider;
  ChosenMandala& _chosen;
  Ref<ModeSwitcher> _modeSwitcher;
};

}  // namespace App::Mandala
