#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Coloring/Menu/ColoringCardsProvider.h"
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Sounds/CommonSounds.h"

namespace App::Coloring {

// The gallery of pictures to colour.
class ColoringMenuView : public Component {
 public:
  Event<const ColoringCardData&> OnSelectCard;
  Event<> OnBackBtnClicked;

  Required<ColoringCardsProvider> _cardsProvider{*this, "_cardsProvider"};
  Required<UI::Button> _backBtn{*this, "_backBtn"};

  void Inject(Menus::IScrollPositionSaverService& scrollPositionSaver, Sounds::CommonSounds& commonSounds,
              Analytics::AnalyticsSender& analyticsSender);

  void Init(const ColoringCardsData& data) { SpawnCards(data.Cards); }
  void SpawnCards(const std::vector<ColoringCardData>& cards);
  void RestoreScrollPosition();
  void BackBtnClickHandler();
  void InvokeSelectCardEvent(Menus::ICardView& card);

  void OnStart() override;

 private:
  Menus::IScrollPositionSaverService* _scrollPositionSaver = nullptr;
  Sounds::CommonSounds* _commonSounds = nullptr;
  Analytics::AnalyticsSender* _analyticsSender = nullptr;
  std::vector<Ref<ColoringCardView>> _cards;
};

}  // namespace App::Coloring
