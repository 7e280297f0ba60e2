#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Menus/CardsGallery/CardProgressUpdatedStateChecker.h"
#include "App/Menus/CardsGallery/CardsViewFactory.h"
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/Button.h"

namespace App::Scratch {

// The gallery of pictures to scratch free. The one that the child has just worked on changes before its eyes.
class CardsGalleryView : public Component, public Menus::ICardsParentProvider {
 public:
  Event<const ScratchCardData&> OnSelectCard;
  Event<> OnBackBtnClicked;

  Required<SceneObject> _cardsParent{*this, "_cardsParent"};
  Required<UI::Button> _backBtn{*this, "_backBtn"};
  Required<Menus::IconParticleEffectPlayer> _effectPlayer{*this, "_effectPlayer"};

  SceneObject& CardsParent() const override { return *_cardsParent; }
  void SpawnCards(const std::vector<ScratchCardData>& cards);

  void OnStart() override;

 private:
  std::shared_ptr<Menus::IIconShowStrategy> StrategyFor(const ScratchCardData& card, Menus::ICardView& view);
  void HandleBackClick();
  void HandleSelect(Menus::ICardView& card);

  Needs<Menus::IScrollPositionSaverService> _scrollPositionSaver{*this};
  Needs<Menus::CardsViewFactory> _factory{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  SoundEvent _magicAppearSE{"Sounds/MagicAppear"};
};

}  // namespace App::Scratch
