#include "App/Menus/CardsGallery/CardsGalleryView.h"

namespace App::Menus {

void CardsGalleryView::OnStart() {
  backButton->OnClick(*this, &CardsGalleryView::HandleBackClick);
  _scrollPositionSaver->AppendToSavePositionKey("coloringMenu");
  _scrollPositionSaver->TryRestoreScrollPosition();
}

GalleryCardView& CardsGalleryView::SpawnCard(const ICardData& data) {
  GalleryCardView& card = _factory->GetCard(data);
  card.Init(data, StrategyFor(data, card));
  card.onSelectCard.Add(*this, &CardsGalleryView::HandleSelect);
  return card;
}

std::shared_ptr<IIconShowStrategy> CardsGalleryView::StrategyFor(const ICardData& data,
                                                                 GalleryCardView& card) const {
  if (!effectPlayer || !CardProgressUpdatedStateChecker(_mode->saves).IsCardProgressUpdated(data.FileName()))
    return std::make_shared<EnableShowStrategy>();
  return std::make_shared<FadeWithParticleShowStrategy>(effectPlayer, card.Rect(), _magicAppearSE);
}

void CardsGalleryView::HandleBackClick() {
  _analyticsSender->SendButtonEvent("btn_back");
  _commonSounds->PlaySound_BackTap();
  onBackButtonClicked();
}

void CardsGalleryView::HandleSelect(GalleryCardView& card) {
  _commonSounds->PlaySound_ChooseTap();
  _scrollPositionSaver->SaveScrollPosition(card.Rect());
  onSelectCard(card);
}

}  // namespace App::Menus
