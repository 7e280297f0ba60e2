/*
 * Leads from the finished picture to the next one. Initialize connects the handlers and starts to
 * fill the cards. The mascot's leaving opens the panel once the cards are ready, and a repaint
 * puts it away and allows it to open again. A selected card passes through HandleSelect and
 * OpenCard to ReplaceCharacter, which runs as part of loading the scene. _source cancels an
 * opening of the panel, _lifetime the preparation of the cards.
 */
#include "App/Modes/Characters/Recommendations/RecommendationsService.h"

namespace App::Characters {

void RecommendationsService::Initialize() {
  _playedCharacter = _worldDataService.targetCharacter;
  _playedWorld = _chosenCharacter.worldName;
  AnimationStage& stage = *_drawingController->animation;
  stage.mascotGone.Add(*this, &RecommendationsService::ShowPanel);
  stage.onCharacterClicked.Add(*this, &RecommendationsService::HidePanel);
  _drawingController->onRepaint.Add(*this, &RecommendationsService::DisablePanel);
  for (const auto& card : _view->cards) card->onSelect.Add(*this, &RecommendationsService::HandleSelect);
  // Not awaited here, so drawing can go on; ShowPanelAsync waits for the result.
  _prepareTask = _cards.PrepareAsync(_lifetime.Token());
}

void RecommendationsService::Dispose() {
  _source.Cancel();
  _lifetime.Cancel();
  RegisterPlayedCharacter();
}

void RecommendationsService::RegisterPlayedCharacter() {
  if (!_tracingProgress.HasData(_playedWorld, _playedCharacter.name)) return;
  // A character whose step is 0 isn't registered and can still be offered as a fresh one.
  if (_tracingProgress.LoadStep(_playedWorld, _playedCharacter.name) == 0) return;
  // A new storage starts from the saved list, so the character is added to all of it, even if a
  // provider has cleared its own copy.
  ShownRecommendationsStorage storage;
  storage.Add(_playedCharacter);
  storage.Save();
}

void RecommendationsService::ShowPanel() {
  // The permission is used up at once, before it is known whether the cards are ready. A second
  // signal then does nothing until DisablePanel gives permission again.
  if (std::exchange(_opensWithNextAction, false)) ShowPanelAsync(_source.Restart()).Forget();
}

Task<> RecommendationsService::ShowPanelAsync(CancellationToken token) {
  const bool isPrepared = co_await _prepareTask;
  // The token is looked at after the wait, since the child may have begun to colour again in the
  // meantime.
  if (isPrepared && !token.IsCancelled()) _view->Show();
}

void RecommendationsService::DisablePanel() {
  _opensWithNextAction = true;
  // Stops a ShowPanelAsync that still waits for the cards; otherwise the panel could open over the
  // picture being coloured.
  _source.Cancel();
  _view->MoveToDisabledPosition();
}

void RecommendationsService::HandleSelect(CharacterCardView& card, bool isCached) {
  if (_startedToLoadDrawingScene) return;
  // A cached card needs no permission to load; the others depend on the auto load service.
  const bool mayOpen = isCached || _autoLoadService.AutoLoadDrawingSceneAllowed();
  if (mayOpen && !_view->IsHidden() && !_sceneLoaderService.IsLoadingScreenActive())
    return OpenCard(card).Forget();
  card.ReleaseWhenQuiet().Forget();
}

Task<> RecommendationsService::OpenCard(Ref<CharacterCardView> card) {
  // Set before the first await, so that a second tap finds it. It isn't reset, as a failure leads
  // to the gallery and not back to the cards.
  _startedToLoadDrawingScene = true;
  _view->DisableCardsInteractable();
  bool isFailed = false;
  try {
    co_await _sceneLoaderService.LoadScene("Game", nullptr, [this, card] { return ReplaceCharacter(card); });
  } catch (const Failure& failure) {
    Log::Warning(std::string("The recommended picture can't be opened: ") + failure.what());
    // A handler can't contain co_await, so the flag carries the failure out to the popup below. If
    // the service was disposed meanwhile, the failure is only logged.
    isFailed = !_lifetime.IsCancelled();
  }
  if (!isFailed) co_return;
  co_await _popups.ShowAsync(Popups::PopupType::Other, {});
  _sceneLoaderService.LoadScene("Gallery").Forget();
}

Task<> RecommendationsService::ReplaceCharacter(Ref<CharacterCardView> card) {
  // All that is needed from the card is copied before the first await, so nothing is read from it
  // once the drawing has been disposed of.
  const CharacterCardData next = *card->data;
  const auto world = card->downloadedWorld;
  const auto character = card->downloadedCharacter;
  const bool isSameWorld = next.world.name == _playedWorld;
  co_await _drawingController->DisposeAsync(isSameWorld);
  _chosenCharacter.previousScene = "Gallery";
  // Within the same world the target world and its bundle address stay as they are. For another
  // world both must be set before Load starts.
  if (!isSameWorld) {
    _worldDataService.SelectTargetWorld({next.world});
    _chosenCharacter.worldBundleUrl = next.downloadableWorldData.url;
  }
  Log::Info("Recommendations: start open card " + next.character.name);
  _characterLoader.SetSameWorld(isSameWorld);
  co_await _characterLoader.Load(next, world, character, {});
  Log::Info("Recommendations: end open card " + next.character.name);
}

void RegisterRecommendations(Scope::Builder& builder, RecommendationPanelView& panel) {
  builder.RegisterInstance(panel);
  builder.Register<CharacterLoaderFromRecommendations>();
  builder.Register<CurrentWorldCardProvider>();
  builder.Register<OtherWorldCardProvider>();
  // Registered under its interface, the type that RecommendationsService asks for.
  builder.Register<RecommendationAutoLoadService>().As<IAutoLoadService>();
  builder.Register<Menus::NewContentNotificationsService>().As<Menus::INewContentNotificationsService>();
  builder.Register<WorldGalleryNotificationsSaverService>();
  builder.Register<CharacterCardFiller>();
  builder.Register<RecommendedCards>();
  builder.Register<RecommendationsService>();
}

}  // namespace App::Characters
