#pragma once
#include "App/Modes/Characters/Content/CharacterLoader.h"
#include "App/Modes/Characters/Game/CharacterGameController.h"
#include "App/Modes/Characters/Recommendations/RecommendedCards.h"

namespace App::Characters {

// Offers three more characters when one is finished:
// 1. They are chosen and their cards filled while the child still draws.
// 2. When the living character has acted and the mascot is gone, the panel opens, once until the
//    picture is coloured again.
// 3. A tapped card's character takes this one's place, behind the loading screen: this one is saved and
//    released, the next one prepared. When that fails, the child gets to the gallery.
class RecommendationsService : public Tracked, public IInitializable, public IDisposable {
 public:
  RecommendationsService(RecommendationPanelView& view, RecommendedCards& cards,
                         CharacterGameController& drawingController,
                         CharacterLoaderFromRecommendations& loader,
                         SceneTransition::SceneTransitionService& scenes, const IAutoLoadService& autoLoad,
                         Popups::PopupsShowingService& popups, ContentDelivery::WorldDataService& worlds,
                         ChosenCharacter& chosen, const TracingProgress& progress)
      : _view(view),
        _cards(cards),
        _drawingController(drawingController),
        _characterLoader(loader),
        _sceneLoaderService(scenes),
        _autoLoadService(autoLoad),
        _popups(popups),
        _worldDataService(worlds),
        _chosenCharacter(chosen),
        _tracingProgress(progress) {}

  void Initialize() override;
  void Dispose() override;

 private:
  void ShowPanel();
  Task<> ShowPanelAsync(CancellationToken token);
  void HidePanel() { _view->Hide(); }
  void DisablePanel();

  void HandleSelect(CharacterCardView& card, bool isCached);
  Task<> OpenCard(Ref<CharacterCardView> card);
  Task<> ReplaceCharacter(Ref<CharacterCardView> card);
  void RegisterPlayedCharacter();

  Ref<RecommendationPanelView> _view;
  RecommendedCards& _cards;
  Ref<CharacterGameController> _drawingController;
  CharacterLoaderFromRecommendations& _characterLoader;
  SceneTransition::SceneTransitionService& _sceneLoaderService;
  const IAutoLoadService& _autoLoadService;
  Popups::PopupsShowingService& _popups;
  ContentDelivery::WorldDataService& _worldDataService;
  ChosenCharacter& _chosenCharacter;
  const TracingProgress& _tracingProgress;

  // This picture: the services know the next one by the time that this ends.
  ContentDelivery::Character _playedCharacter;
  std::string _playedWorld;

  Task<bool> _prepareTask;
  CancellationSource _source, _lifetime;
  bool _opensWithNextAction = true;
  bool _startedToLoadDrawingScene = false;
};

// For the builder of the game's scope.
void RegisterRecommendations(Scope::Builder& builder, RecommendationPanelView& panel);

}  // namespace App::Characters
