#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Modes/Coloring/Menu/ColoringCardsProvider.h"
#include "App/Sounds/CommonSounds.h"

namespace App::Coloring {

// The gallery of pictures to colour.
class ColoringMenuView : public Component {
 public:
  Event<const ColoringCardData&> OnSelectCard;
  Event<> OnBackBtnClicked;

  Required<ColoringCardsProvider> _cardsProvider{*this, "_cardsProvider"};
  Required<UI::Button> _backBtn{*this, "_backBtn"};

  void Init(const ColoringCardsData& data) { SpawnCards(data.Cards); }
  void SpawnCards(const std::vector<ColoringCardData>& cards);
  void RestoreScrollPosition();
  void BackBtnClickHandler();
  void InvokeSelectCardEvent(Menus::ICardView& card);

  void OnStart() override;

 private:
  Needs<Menus::IScrollPositionSaverService> _scrollPositionSaver{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  std::vector<Ref<ColoringCardView>> _cards;
};

}  // namespace App::Coloring
