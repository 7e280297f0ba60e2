/*
 * Fits buttons, tools, scenery and music to the current stage. ShowStage restarts the one
 * cancellation source, which ends the previous stage's coroutine, and starts the one for the
 * current state. These coroutines first hide what doesn't belong to the stage, then wait, then
 * show their own controls. The state provider's previous state decides about the scenery and the
 * clear button.
 */
#include "App/Modes/Characters/Screen/CharacterGameView.h"

#include <algorithm>

#include "Async/Waits.h"

namespace App::Characters {

using Tools::ToolsState;

void CharacterGameView::OnCreated() {
  PaintingGameView::OnCreated();
  _undoService->HideAsync(_animationSource.Restart()).Forget();
  backButton->Hide(false);
  nextStageButton->Hide(false);
  previousStageButton->Hide(false);
}

void CharacterGameView::OnDestroyed() {
  _animationSource.Cancel();
  // The screen may close during the animation stage, when the music is still turned down to 0.45.
  _music->SetVolume(Sounds::MusicService::GlobalMusicVolume);
}

void CharacterGameView::OnUpdate() {
  // The base class's update runs just while colouring, so the other stages do without it.
  if (_stateProvider->CurrentState() == Game::State::Coloring) PaintingGameView::OnUpdate();
}

void CharacterGameView::ShowStage() {
  animateButtonsView->Object().SetActive(false);
  const CancellationToken token = _animationSource.Restart();
  switch (_stateProvider->CurrentState()) {
    case Game::State::Drawing:
      return ShowDrawingUIAsync(token).Forget();
    case Game::State::Coloring:
      _music->SetVolume(Sounds::MusicService::GlobalMusicVolume);
      return ShowColoringUIAsync(token).Forget();
    case Game::State::Animation:
      _music->SetVolume(AnimationStateMusicVolume);
      return ShowAnimationUIAsync(token).Forget();
    default:
      // In any other state the previous stage's coroutine is still cancelled, but no new one
      // starts.
      return;
  }
}

Task<> CharacterGameView::ShowDrawingUIAsync(CancellationToken token) {
  _toolSwitcherService->PreSetDefaultTool(ToolsState::Drawing);
  nextStageButton->Hide(true);
  _clearProgressService->HideClearButton();
  _undoService->HideAsync(token).Forget();
  co_await WaitUnlessIn(Game::State::Drawing, token);
  co_await _toolSwitcherService->HideColoringAsync(token);
  co_await _toolSwitcherService->ShowDrawingAsync(token);
  // If another stage has begun during the awaits, this one must not bring its buttons back.
  token.ThrowIfCancelled();
  ShowUndoButton(token);
  ShowBackButton();
}

Task<> CharacterGameView::ShowColoringUIAsync(CancellationToken token) {
  _toolSwitcherService->PreSetDefaultTool(ToolsState::Coloring);
  // Kept instead of awaited at once, so that the undo button and the drawing tools can leave
  // together. It is awaited before the colouring tools come in.
  const Task<> undoHidden = _undoService->HideAsync(token);
  previousStageButton->Hide(true);
  _clearProgressService->HideClearButton();
  co_await _toolSwitcherService->HideDrawingAsync(token);
  co_await undoHidden;
  co_await WaitUnlessIn(Game::State::Coloring, token);
  // The scenery is raised after the animation stage; coming from another state, it is left alone.
  if (IsAfter({Game::State::Animation})) HideAnimBg(true);
  ShowBackButton();
  co_await _toolSwitcherService->ShowColoringAsync(token);
  token.ThrowIfCancelled();
  nextStageButton->Show(true);
  ShowUndoButton(token);
  ShowClearButton();
}

Task<> CharacterGameView::ShowAnimationUIAsync(CancellationToken token) {
  nextStageButton->Hide(true);
  _undoService->HideAsync(token).Forget();
  _clearProgressService->HideClearButton();
  _toolSwitcherService->HideAllAsync(token).Forget();
  // From the gallery or straight from drawing the scenery is there at once. After colouring, for
  // instance, it comes down with the mascot.
  ShowAnimBg(!IsAfter({Game::State::Gallery, Game::State::Drawing, Game::State::AutoDrawing}));
  co_await Delay(2, token);
  co_await WaitUnlessIn(Game::State::Animation, token);
  ShowBackButton();
  // The clear button appears if the picture came here without colouring, and in a standard world
  // only. With Coloring as the previous state it stays hidden.
  const bool wasJustDrawn = IsAfter({Game::State::Drawing, Game::State::AutoDrawing});
  if (wasJustDrawn && _chosenCharacter->GetWorldKind() == WorldKind::Standard) ShowClearButton();
}

Task<> CharacterGameView::WaitUnlessIn(Game::State state, CancellationToken token) const {
  // Waits one frame at most, not until the state is reached: the caller goes on afterwards
  // whatever the state is.
  if (_stateProvider->CurrentState() != state) co_await NextFrame(token);
}

void CharacterGameView::ShowUndoButton(const CancellationToken& token) {
  // The undo service learns the current state before its button is shown.
  _undoService->HandleStateChange(_stateProvider->CurrentState());
  _undoService->ShowAsync(token).Forget();
}

bool CharacterGameView::IsAfter(std::initializer_list<Game::State> states) const {
  return std::ranges::find(states, _stateProvider->PreviousState()) != states.end();
}

void CharacterGameView::HideAnimBg(bool withAnimation) {
  if (withAnimation) _commonSounds->PlaySound_BackgroundDisappear();
  animationBg->Hide(withAnimation);
}

void CharacterGameView::ComeOutOfWhite() {
  // While it fades, the layer takes the touches meant for the picture; the buttons above it still
  // work.
  whiteLayer->Color(White).isTouchable = true;
  UI::FadeTo(*whiteLayer, 0, 1).OnComplete([this] { whiteLayer->isTouchable = false; });
}

}  // namespace App::Characters
