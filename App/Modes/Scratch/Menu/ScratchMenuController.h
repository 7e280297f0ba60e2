#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Menus/CardsGallery/GalleryControllerBase.h"
#include "App/Menus/DrawnImagesService.h"
#include "App/Modes/Scratch/Menu/CardsGalleryView.h"

namespace App::Scratch {

// Opens the picture that the child taps.
class ScratchMenuController : public Menus::GalleryControllerBase, public IInitializable, public IStartable {
 public:
  ScratchMenuController(SceneTransition::SceneTransitionService& sceneTransitionService,
                        Game::IGameplayProvider& gameplayProvider, Game::GameStateService& gameStateService,
                        Analytics::AnalyticsSender& analyticsSender, Sounds::CommonSounds& commonSounds,
                        ScratchCardsProvider& cards, ScratchContentService& contentService,
                        BackButton::BackButtonService& backButtonService,
                        Menus::DrawnImagesService& drawnImagesService, CardsGalleryView& view)
      : GalleryControllerBase(sceneTransitionService, gameplayProvider, gameStateService, analyticsSender),
        _commonSounds(commonSounds),
        _cards(cards),
        _contentService(contentService),
        _backButtonService(backButtonService),
        _drawnImagesService(drawnImagesService),
        _view(view) {}

  void Initialize() override { Init(_source.Token()).Forget(); }
  void Start() override;
  void SelectCardHandler(const ScratchCardData& card);
  void Dispose() override;

 protected:
  void Subscribe() override;
  void Unsubscribe() override;

 private:
  Sounds::CommonSounds& _commonSounds;
  ScratchCardsProvider& _cards;
  ScratchContentService& _contentService;
  BackButton::BackButtonService& _backButtonService;
  Menus::DrawnImagesService& _drawnImagesService;
  Ref<CardsGalleryView> _view;
  CancellationSource _source;
};

}  // namespace App::Scratch
