#include "App/Modes/Coloring/Menu/ColoringMenuView.h"

namespace App::Coloring {

void ColoringMenuView::OnStart() {
  _backBtn->OnClick(*this, &ColoringMenuView::BackBtnClickHandler);
  RestoreScrollPosition();
}

void ColoringMenuView::SpawnCards(const std::vector<ColoringCardData>& cards) {
  _cards.clear();
  for (const ColoringCardData& data : cards) {
    ColoringCardView& card = _cardsProvider->GetCard(data);
    card.OnSelectCard.Add(*this, &ColoringMenuView::InvokeSelectCardEvent);
    _cards.push_back(card);
  }
}

void ColoringMenuView::RestoreScrollPosition() {
  _scrollPositionSaver->AppendToSavePositionKey("coloringMenu");
  _scrollPositionSaver->TryRestoreScrollPosition();
}

void ColoringMenuView::InvokeSelectCardEvent(Menus::ICardView& card) {
  _commonSounds->PlaySound_ChooseTap();
  _scrollPositionSaver->SaveScrollPosition(card.Rect());
  OnSelectCard(dynamic_cast<const ColoringCardData&>(card.Data()));
}

void ColoringMenuView::BackBtnClickHandler() {
  _analyticsSender->SendButtonEvent("btn_back");
  _commonSounds->PlaySound_BackTap();
  OnBackBtnClicked();
}

}  // namespace App::Coloring
