#pragma once
#include "App/Menus/CardsGallery/ChosenCard.h"
#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Menus/CardsGallery/GalleryMenuController.h"

namespace App::Menus {

// A gallery's pictures, in its order.
template <class CardData>
struct Cards {
  std::vector<CardData> all;
};

// Runs a gallery whose pictures are always the same: opens the one that the child taps.
template <class CardData>
class CardsMenuController : public GalleryMenuController {
 public:
  CardsMenuController(GalleryServices& services, const Cards<CardData>& cards, ChosenCard<CardData>& chosen)
      : GalleryMenuController(services), _cards(cards), _chosen(chosen) {}

 protected:
  void SpawnCards() override { View().SpawnCards(_cards.all); }
  void Choose(const ICardData& card) override { _chosen.SetCardData(dynamic_cast<const CardData&>(card)); }

 private:
  const Cards<CardData>& _cards;
  ChosenCard<CardData>& _chosen;
};

// All that the menu's scope needs. A card is made of its picture's name.
template <class CardData>
void RegisterCardsMenu(Scope::Builder& builder, const GalleryMenu& menu, const Game::GameMode& mode,
                       const std::vector<std::string>& pictures) {
  RegisterGalleryMenu(builder, menu, mode);
  const std::vector<CardData> cards(pictures.begin(), pictures.end());
  builder.RegisterInstance(std::make_shared<Cards<CardData>>(cards));
  builder.Register<CardsMenuController<CardData>>();
}

}  // namespace App::Menus
