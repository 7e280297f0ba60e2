#include "App/Modes/Scratch/Menu/CardsGalleryView.h"

namespace App::Scratch {

void CardsGalleryView::OnStart() {
  _backBtn->OnClick(*this, &CardsGalleryView::HandleBackClick);
  _scrollPositionSaver->AppendToSavePositionKey("coloringMenu");
  _scrollPositionSaver->TryRestoreScrollPosition();
}

void CardsGalleryView::SpawnCards(const std::vector<ScratchCardData>& cards) {
  for (const ScratchCardData& data : cards) {
    Menus::ICardView& card = _factory->GetCard(data);
    card.Init(data, StrategyFor(data, card));
    card.OnSelectCard.Add(*this, &CardsGalleryView::HandleSelect);
  }
  Menus::CardProgressUpdatedStateChecker().ClearState();
}

std::shared_ptr<Menus::IIconShowStrategy> CardsGalleryView::StrategyFor(const ScratchCardData& card,
                                                                        Menus::ICardView& view) {
  if (!Menus::CardProgressUpdatedStateChecker().IsCardProgressUpdated(card.FileName()))
    return std::make_shared<Menus::EnableShowStrategy>();
  return std::make_shared<Menus::FadeWithParticleShowStrategy>(
      _effectPlayer, view.Rect(), Sounds::SoundEventsPlayer(), _magicAppearSE);
}

void CardsGalleryView::HandleBackClick() {
  _analyticsSender->SendButtonEvent("btn_back");
  _commonSounds->PlaySound_BackTap();
  OnBackBtnClicked();
}

void CardsGalleryView::HandleSelect(Menus::ICardView& card) {
  _commonSounds->PlaySound_ChooseTap();
  _scrollPositionSaver->SaveScrollPosition(card.Rect());
  OnSelectCard(dynamic_cast<const ScratchCardData&>(card.Data()));
}

}  // namespace App::Scratch
