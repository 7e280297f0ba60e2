#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/BackButton/BackButtonService.h"
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/ContentDelivery/WorldDataService.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Modes/Characters/Menus/Worlds/Bell.h"
#include "App/Modes/Characters/Menus/Worlds/CardsSorter.h"
#include "App/Modes/Characters/Menus/Worlds/MenuContent.h"
#include "App/Modes/Characters/Menus/Worlds/WorldCardView.h"
#include "App/Popups/PopupsShowingService.h"
#include "App/Preferences/SharedPreferences.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/CommonSounds.h"

namespace App::Characters {

// What the worlds' screen is made of.
class WorldsMenuSceneData : public Component {
 public:
  Required<Characters::MenuContent> menuContent{*this, "menuContent"};
  Required<Characters::Bell> bell{*this, "bell"};
  Required<UI::Button> backButton{*this, "backButton"};
};

// Runs the row of worlds:
// 1. Behind the loading screen the catalogue is asked for, but not for long, and its cards are made.
// 2. Their icons come as they arrive; a world whose icon can't be had keeps the placeholder.
// 3. When a world has something new, the bell rings.
// 4. The first tap on a card opens that world's gallery, the back button and key lead to the modes.
class WorldsMenuController : public Tracked, public IInitializable, public IDisposable {
 public:
  static constexpr double LongestWaitForCatalogue = 3, LongestWaitForIcons = 1, SecondsBeforeBell = 2;

  WorldsMenuController(WorldsMenuSceneData& view,
                       SceneTransition::SceneTransitionService& sceneTransitionService,
                       ContentDelivery::WorldDataService& worldDataService,
                       ContentDelivery::ContentDeliveryService& contentDeliveryService,
                       BackButton::BackButtonService& backButtonService, Popups::PopupsShowingService& popups,
                       Analytics::AnalyticsSender& analyticsSender, Sounds::CommonSounds& commonSounds,
                       const SharedPreferences& sharedPreferences,
                       Menus::INewContentNotificationsService& newContent,
                       Menus::IScrollPositionSaverService& scrollPositionSaver,
                       const CardsSorter& cardsSorter)
      : _view(view),
        _sceneTransitionService(sceneTransitionService),
        _worldDataService(worldDataService),
        _contentDeliveryService(contentDeliveryService),
        _backButtonService(backButtonService),
        _popups(popups),
        _analyticsSender(analyticsSender),
        _commonSounds(commonSounds),
        _sharedPreferences(sharedPreferences),
        _newContent(newContent),
        _scrollPositionSaver(scrollPositionSaver),
        _cardsSorter(cardsSorter) {}

  void Initialize() override;
  void Dispose() override;

 private:
  using Worlds = std::vector<ContentDelivery::World>;

  Task<> PrepareAsync(CancellationToken token);
  Task<Worlds> GetWorldsAsync(CancellationToken token);
  Task<> TellFailureAndLeave();
  Task<bool> TryToUpdateCatalogue(CancellationToken token);
  void NoteOldCatalogue(const ContentDelivery::WorldsData&) { _isCatalogueNew = false; }
  Task<> ShowCard(const ContentDelivery::World& world);
  Task<> LoadIcon(Ref<WorldCardView> card, CancellationToken token);

  void OpenWorld(WorldCardView& card);
  void MoveToModeMenu();

  Ref<WorldsMenuSceneData> _view;
  SceneTransition::SceneTransitionService& _sceneTransitionService;
  ContentDelivery::WorldDataService& _worldDataService;
  ContentDelivery::ContentDeliveryService& _contentDeliveryService;
  BackButton::BackButtonService& _backButtonService;
  Popups::PopupsShowingService& _popups;
  Analytics::AnalyticsSender& _analyticsSender;
  Sounds::CommonSounds& _commonSounds;
  const SharedPreferences& _sharedPreferences;
  Menus::INewContentNotificationsService& _newContent;
  Menus::IScrollPositionSaverService& _scrollPositionSaver;
  const CardsSorter& _cardsSorter;
  CancellationSource _source;
  bool _isCatalogueNew = false;
};

}  // namespace App::Characters
