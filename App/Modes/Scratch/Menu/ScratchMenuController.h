#pragma once
#include "App/Menus/CardsGallery/GalleryMenuController.h"
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "Storage/Preferences.h"

namespace App::Scratch {

// Opens the picture that the child taps.
class ScratchMenuController : public Menus::GalleryMenuController {
 public:
  ScratchMenuController(Menus::GalleryServices& services, ScratchCardsProvider& cards,
                        ScratchContentService& contentService)
      : GalleryMenuController(services, "Scratch", Game::State::ColoringMechanic),
        _cards(cards),
        _contentService(contentService) {}

  // From then on the mode is no news in the menu of modes.
  void Start() override {
    View().SpawnCards(_cards.GetCardsData());
    Preferences::Current().SetInt("play_scratch_mode", 0);
  }

 protected:
  void Choose(const Menus::ICardData& card) override {
    _contentService.SetCardData(dynamic_cast<const ScratchCardData&>(card));
  }

 private:
  ScratchCardsProvider& _cards;
  ScratchContentService& _contentService;
};

}  // namespace App::Scratch
