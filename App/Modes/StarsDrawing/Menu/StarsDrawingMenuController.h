#pragma once
#include "App/Menus/CardsGallery/GalleryMenuController.h"
#include "App/Modes/StarsDrawing/Menu/StarsDrawingCardView.h"
#include "App/Modes/StarsDrawing/Menu/StarsMenuLoader.h"

namespace App::StarsDrawing {

// Runs the sky full of characters:
// 1. Behind the loading screen their cards are hung, and those in sight get their pictures.
// 2. The others get theirs while the child looks around already, as do those that a slow server still sends.
// 3. A tap opens the character. What has to be fetched first opens when it is there.
class StarsDrawingMenuController : public Menus::GalleryMenuController {
 public:
  static constexpr double LongestWaitForPictures = 1;

  StarsDrawingMenuController(Menus::GalleryServices& services, StarsMenuLoader& loader, ChosenStars& chosen,
                             Menus::IScrollPositionSaverService& scrollPositionSaver,
                             Ref<UI::ScrollRect> scroll)
      : GalleryMenuController(services),
        _loader(loader),
        _chosen(chosen),
        _scrollPositionSaver(scrollPositionSaver),
        _scroll(std::move(scroll)) {}

 protected:
  void SpawnCards() override;
  void SelectCardHandler(Menus::GalleryCardView& card) override;
  void Choose(const Menus::ICardData& card) override;

 private:
  using CardViews = std::vector<Ref<StarsDrawingCardView>>;

  Task<> InitializeAsync(CancellationToken token);
  void HangCards();
  CardViews TakeVisibleCards();
  Task<> OpenAsync(Ref<StarsDrawingCardView> card);
  static Task<> ShowPicturesAsync(CardViews cards, CancellationToken token);

  StarsMenuLoader& _loader;
  ChosenStars& _chosen;
  Menus::IScrollPositionSaverService& _scrollPositionSaver;
  Ref<UI::ScrollRect> _scroll;
  std::vector<StarsDrawingMenuCardViewData> _characters;
  CardViews _emptyCards;
};

}  // namespace App::StarsDrawing
