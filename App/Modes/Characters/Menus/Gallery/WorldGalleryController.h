#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Game/ChosenMode.h"
#include "App/Modes/Characters/Content/CharacterLoader.h"
#include "App/Modes/Characters/Menus/Gallery/CharacterAutoLoadService.h"
#include "App/Modes/Characters/Menus/Gallery/GalleryCards.h"
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::Characters {

// Runs a world's gallery:
// 1. Behind the loading screen the cards are made and get their pictures, as far as these come quickly.
// 2. A card that was tapped reports when its bundles are loaded; the game opens unless the child has turned
//    to something else meanwhile.
// 3. When not a single card can be filled, the child is told and gets back to the worlds.
class WorldGalleryController : public Tracked, public IInitializable, public IDisposable {
 public:
  static constexpr double LongestWaitForPictures = 1;

  WorldGalleryController(WorldGallerySceneData& view, GalleryCards& cards,
                         SceneTransition::SceneTransitionService& sceneTransitionService,
                         BackButton::BackButtonService& backButtonService,
                         Popups::PopupsShowingService& popups, Analytics::AnalyticsSender& analyticsSender,
                         Sounds::CommonSounds& commonSounds, Game::ChosenMode& chosenMode,
                         ChosenCharacter& chosenCharacter, CharacterLoaderFromMenu& characterLoader,
                         CharacterAutoLoadService& autoLoadService,
                         Menus::IScrollPositionSaverService& scrollPositionSaver)
      : _view(view),
        _cards(cards),
        _sceneTransitionService(sceneTransitionService),
        _backButtonService(backButtonService),
        _popups(popups),
        _analyticsSender(analyticsSender),
        _commonSounds(commonSounds),
        _chosenMode(chosenMode),
        _chosenCharacter(chosenCharacter),
        _characterLoader(characterLoader),
        _autoLoadService(autoLoadService),
        _scrollPositionSaver(scrollPositionSaver) {}

  void Initialize() override;
  void Dispose() override;

 private:
  Task<> PrepareAsync(CancellationToken token);
  Task<> ReopenAsync(std::string picture, CancellationToken token);
  Task<> FillCardsAsync(CancellationToken token);
  Task<> ShowFailureAndLeaveAsync(Popups::PopupType popup, CancellationToken token);

  void RememberTap(CharacterCardView& card) { _autoLoadService.SetLastClickedItem(card); }
  void SelectCardHandler(CharacterCardView& card, bool isCached);
  void OpenPicture(CharacterCardView& card);
  Task<> LoadPicture(Ref<CharacterCardView> card);

  void HandleBackButtonPressed();
  void OpenWorldsMenu();

  Ref<WorldGallerySceneData> _view;
  GalleryCards& _cards;
  SceneTransition::SceneTransitionService& _sceneTransitionService;
  BackButton::BackButtonService& _backButtonService;
  Popups::PopupsShowingService& _popups;
  Analytics::AnalyticsSender& _analyticsSender;
  Sounds::CommonSounds& _commonSounds;
  Game::ChosenMode& _chosenMode;
  ChosenCharacter& _chosenCharacter;
  CharacterLoaderFromMenu& _characterLoader;
  CharacterAutoLoadService& _autoLoadService;
  Menus::IScrollPositionSaverService& _scrollPositionSaver;
  CancellationSource _source;
};

}  // namespace App::Characters
