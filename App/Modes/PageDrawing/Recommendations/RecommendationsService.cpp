/*
 * Offers further pictures and opens the chosen one in place of the old. Initialize starts filling
 * the cards at once, while the panel follows the drawing's events: a repaint hides and arms it,
 * MascotGone shows it. A tapped card goes from HandleSelect through OpenCard to ReplaceCharacter,
 * which is handed to the scene loader. _source covers one showing of the panel, _lifetime the
 * whole service. Initialize has to run first, as it sets the remembered picture and _prepareTask.
 */
#include "App/Modes/PageDrawing/Recommendations/RecommendationsService.h"

namespace App::PageDrawing {

void RecommendationsService::Initialize() {
  _playedLevel = _worldDataService.TargetLevel;
  _playedPack = _drawingContentService.CurrentPack;
  AnimationStage& stage = *_drawingController->animation;
  stage.MascotGone.Add(*this, &RecommendationsService::ShowPanel);
  stage.OnFigureClicked.Add(*this, &RecommendationsService::HidePanel);
  _drawingController->OnRepaint.Add(*this, &RecommendationsService::DisablePanel);
  for (const auto& card : _view->Cards) card->OnSelect.Add(*this, &RecommendationsService::HandleSelect);
  _prepareTask = _cards.PrepareAsync(_lifetime.Token());
}

void RecommendationsService::Dispose() {
  _source.Cancel();
  _lifetime.Cancel();
  RegisterPlayedLevel();
}

void RecommendationsService::RegisterPlayedLevel() {
  // A picture is recorded when it has saved data and a step other than 0; one that was opened and
  // left at step 0 stays out of the list.
  if (!_drawingProgressService.HasData(_playedPack, _playedLevel.name)) return;
  if (_drawingProgressService.LoadDrawingProgressStep(_playedPack, _playedLevel.name) == 0) return;
  ShownRecommendationsStorage storage;
  storage.RegistryShowedLevel(_playedLevel);
  storage.SaveShowedLevels();
}

void RecommendationsService::ShowPanel() {
  // Taking the flag makes a second MascotGone do nothing until a repaint sets it again.
  if (std::exchange(_opensWithNextAction, false)) ShowPanelAsync(_source.Restart()).Forget();
}

Task<> RecommendationsService::ShowPanelAsync(CancellationToken token) {
  // Each showing waits for the same preparation, so the cards are filled once. A repaint may
  // cancel during that wait, hence the look at the token after it.
  const bool isPrepared = co_await _prepareTask;
  if (isPrepared && !token.IsCancelled()) _view->Show();
}

void RecommendationsService::DisablePanel() {
  _opensWithNextAction = true;
  _source.Cancel();
  _view->MoveToDisabledPosition();
}

void RecommendationsService::HandleSelect(CharacterCardView& card, bool isCached) {
  if (_startedToLoadDrawingScene) return;
  // A cached card opens without asking the auto-load service; the others need its leave.
  const bool mayOpen = isCached || _autoLoadService.AutoLoadDrawingSceneAllowed();
  if (mayOpen && !_view->IsHidden() && !_sceneLoaderService.IsLoadingScreenActive())
    return OpenCard(card).Forget();
  card.ReleaseWhenQuiet().Forget();
}

Task<> RecommendationsService::OpenCard(Ref<CharacterCardView> card) {
  _startedToLoadDrawingScene = true;
  _view->DisableCardsInteractable();
  bool isFailed = false;
  try {
    co_await _sceneLoaderService.LoadScene("Game", nullptr, [this, card] { return ReplaceCharacter(card); });
  } catch (const Failure& failure) {
    Log::Warning(std::string("The recommended picture can't be opened: ") + failure.what());
    // A catch block can't co_await, so the failure is carried out of it in a flag. After Dispose
    // it is only logged.
    isFailed = !_lifetime.IsCancelled();
  }
  if (!isFailed) co_return;
  co_await _popups.ShowAsync(Popups::PopupType::Other, {});
  _sceneLoaderService.LoadScene("Gallery").Forget();
}

Task<> RecommendationsService::ReplaceCharacter(Ref<CharacterCardView> card) {
  // What is needed is taken from the card before the first wait; nothing below reads the card once
  // the old drawing is being disposed.
  const CharacterCardData next = *card->LevelData;
  const auto world = card->DownloadedWorld;
  const auto level = card->DownloadedLevel;
  // Within the same world the selected world and its bundle URL are left as they are.
  const bool isSameWorld = next.World.name == _playedPack;
  co_await _drawingController->DisposeAsync(isSameWorld);
  _drawingContentService.PreviousScene = "Gallery";
  if (!isSameWorld) {
    _worldDataService.SelectTargetWorld({next.World});
    _drawingContentService.WorldBundleUrl = next.DownloadableWorldData.Url;
  }
  Log::Info("Recommendations: start open card " + next.Level.name);
  _drawingSceneLoader.SetSameWorld(isSameWorld);
  co_await _drawingSceneLoader.Load(next, world, level, {});
  Log::Info("Recommendations: end open card " + next.Level.name);
}

void RegisterRecommendations(Scope::Builder& builder, RecommendationPanelView& panel) {
  builder.RegisterInstance(panel);
  builder.Register<DrawingSceneLoaderFromRecommendations>();
  builder.Register<CurrentWorldCardProvider>();
  builder.Register<OtherWorldCardProvider>();
  builder.Register<RecommendationAutoLoadService>().As<IAutoLoadService>();
  builder.Register<Menus::NewContentNotificationsService>().As<Menus::INewContentNotificationsService>();
  builder.Register<WorldGalleryNotificationsSaverService>();
  builder.Register<CharacterCardFiller>();
  builder.Register<RecommendedCards>();
  builder.Register<RecommendationsService>().AsSelf().As<Game::IUnloadContentBlocker>();
  builder.Register<Game::DrawingSceneDisposeEventProvider>();
}

}  // namespace App::PageDrawing
