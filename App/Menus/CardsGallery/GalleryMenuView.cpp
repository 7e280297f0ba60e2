#include "App/Menus/CardsGallery/GalleryMenuView.h"

namespace App::Menus {

void GalleryMenuView::OnStart() {
  _backBtn->OnClick(*this, &GalleryMenuView::HandleBackClick);
  _scrollPositionSaver->AppendToSavePositionKey("coloringMenu");
  _scrollPositionSaver->TryRestoreScrollPosition();
}

void GalleryMenuView::SpawnCard(const ICardData& data) {
  ICardView& card = _factory->GetCard(data);
  card.Init(data, StrategyFor(data, card));
  card.OnSelectCard.Add(*this, &GalleryMenuView::HandleSelect);
}

std::shared_ptr<IIconShowStrategy> GalleryMenuView::StrategyFor(const ICardData& data,
                                                                ICardView& card) const {
  if (!_effectPlayer ||
      !CardProgressUpdatedStateChecker(_mode->GameKey()).IsCardProgressUpdated(data.FileName()))
    return std::make_shared<EnableShowStrategy>();
  return std::make_shared<FadeWithParticleShowStrategy>(_effectPlayer, card.Rect(),
                                                        Sounds::SoundEventsPlayer(), _magicAppearSE);
}

void GalleryMenuView::HandleBackClick() {
  _analyticsSender->SendButtonEvent("btn_back");
  _commonSounds->PlaySound_BackTap();
  OnBackBtnClicked();
}

void GalleryMenuView::HandleSelect(ICardView& card) {
  _commonSounds->PlaySound_ChooseTap();
  _scrollPositionSaver->SaveScrollPosition(card.Rect());
  OnSelectCard(card);
}

}  // namespace App::Menus
