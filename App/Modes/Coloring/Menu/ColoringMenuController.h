#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Menus/CardsGallery/GalleryControllerBase.h"
#include "App/Modes/Coloring/Content/ColoringContentService.h"
#include "App/Modes/Coloring/Menu/ColoringMenuView.h"

namespace App::Coloring {

// Opens the picture that the child taps.
class ColoringMenuController : public Menus::GalleryControllerBase, public IInitializable, public IStartable {
 public:
  ColoringMenuController(SceneTransition::SceneTransitionService& sceneTransitionService,
                         Game::IGameplayProvider& gameplayProvider, Game::GameStateService& gameStateService,
                         Analytics::AnalyticsSender& analyticsSender, Sounds::CommonSounds& commonSounds,
                         IColoringCardsDataProvider& dataProvider, ColoringContentService& contentService,
                         BackButton::BackButtonService& backButtonService,
                         Menus::DrawnImagesService& drawnImagesService, ColoringMenuView& view)
      : GalleryControllerBase(sceneTransitionService, gameplayProvider, gameStateService, analyticsSender),
        _commonSounds(commonSounds),
        _dataProvider(dataProvider),
        _contentService(contentService),
        _backButtonService(backButtonService),
        _drawnImagesService(drawnImagesService),
        _internalView(view) {}

  void Initialize() override { Init(_source.Token()).Forget(); }
  void Start() override { _internalView->Init(_dataProvider.GetCardsData()); }
  void SelectCardHandler(const ColoringCardData& data);
  void Dispose() override;

 protected:
  void Subscribe() override;
  void Unsubscribe() override;

 private:
  Sounds::CommonSounds& _commonSounds;
  IColoringCardsDataProvider& _dataProvider;
  ColoringContentService& _contentService;
  BackButton::BackButtonService& _backButtonService;
  Menus::DrawnImagesService& _drawnImagesService;
  Ref<ColoringMenuView> _internalView;
  CancellationSource _source;
};

}  // namespace App::Coloring
