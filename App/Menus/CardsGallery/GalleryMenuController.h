#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Menus/CardsGallery/GalleryControllerBase.h"
#include "App/Menus/CardsGallery/GalleryMenuView.h"
#include "App/Menus/DrawnImagesService.h"

namespace App::Menus {

// What every gallery's controller uses.
class GalleryServices {
 public:
  GalleryServices(SceneTransition::SceneTransitionService& sceneTransition, Game::IGameplayProvider& gameplay,
                  Game::GameStateService& gameState, Analytics::AnalyticsSender& analytics,
                  Sounds::CommonSounds& sounds, BackButton::BackButtonService& backButton,
                  DrawnImagesService& drawnImages, GalleryMenuView& view)
      : sceneTransition(sceneTransition),
        gameplay(gameplay),
        gameState(gameState),
        analytics(analytics),
        sounds(sounds),
        backButton(backButton),
        drawnImages(drawnImages),
        view(view) {}

  SceneTransition::SceneTransitionService& sceneTransition;
  Game::IGameplayProvider& gameplay;
  Game::GameStateService& gameState;
  Analytics::AnalyticsSender& analytics;
  Sounds::CommonSounds& sounds;
  BackButton::BackButtonService& backButton;
  DrawnImagesService& drawnImages;
  GalleryMenuView& view;
};

// Runs a gallery: the child taps a picture, the mode chooses it as what the game opens. A mode fills the view
// in its Start.
class GalleryMenuController : public GalleryControllerBase, public IInitializable, public IStartable {
 public:
  // The game's id, and the stage that it begins with.
  GalleryMenuController(GalleryServices& services, std::string gameplay, Game::State state)
      : GalleryControllerBase(services.sceneTransition, services.gameplay, services.gameState,
                              services.analytics),
        _services(services),
        _view(services.view),
        _gameplay(std::move(gameplay)),
        _state(state) {}

  void Initialize() override { Init(_source.Token()).Forget(); }
  void Dispose() override;

 protected:
  virtual void Choose(const ICardData& card) = 0;
  virtual void SelectCardHandler(ICardView& card) { Open(card.Data()); }
  void Open(const ICardData& card);

  void Subscribe() override;
  void Unsubscribe() override;

  GalleryMenuView& View() const { return *_view; }

 private:
  GalleryServices& _services;
  Ref<GalleryMenuView> _view;
  std::string _gameplay;
  Game::State _state;
  CancellationSource _source;
};

}  // namespace App::Menus
