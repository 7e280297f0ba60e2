/*
 * Runs one picture from opening to leaving: steps are traced, then coloured unless that stage is
 * skipped, then the character comes alive. AppearAsync loads saved paint, opens the page and
 * starts the game; HandleGameLoopAsync lets the child in. After that, HandleTraced leads to
 * LeaveTracing, ApplyPainting to BeginAnimation, and Repaint back to BeginColoring, with the state
 * in _states deciding what a tap does. Leaving saves first and calls ResetFigure afterwards, as
 * saving needs the open page.
 */
#include "App/Modes/PageDrawing/Game/CharacterGameController.h"

#include "App/Tools/Brushes/RehearseTools.h"
#include "Async/Waits.h"
#include "Core/Log.h"
#include "Painting/PaintingState.h"

namespace App::PageDrawing {

using Game::State;

namespace {

constexpr float EducationalBrush = 1.3f;
constexpr float ZoomOutTime = 2.5f, BackToColoringTime = 0.9f;

}  // namespace

Task<> CharacterGameController::InitializeAsync(CancellationToken token) {
  co_await GameController::InitializeAsync(token);
  _drawingTrail = std::make_unique<Tools::DrawingTrailEffect>(_input, *this, *_tools);
  _brushes->AddTools();
  co_await _tools->PrepareShinesAsync();
  _mascot->SpawnView();
  Subscribe();
}

void CharacterGameController::Subscribe() {
  view->OnUndoButtonClick.Add(*this, &CharacterGameController::UndoStep);
  view->OnClearProgressClick.Add(*this, &CharacterGameController::BeginAnew);
  view->nextStageButton->Object().Get<UI::Button>().OnClick(*this, &CharacterGameController::ApplyPainting);
  view->previousStageButton->Object().Get<UI::Button>().OnClick(*this, &CharacterGameController::Repaint);
  page->character->OnFingerUp.Add(*this, &CharacterGameController::HandleCharacterTapped);
  tracing->StepDone.Add(*this, &CharacterGameController::PlayParticles);
  tracing->Finished.Add(*this, &CharacterGameController::HandleTraced);
  animation->OnFigureAnimationComplete.Add(*this, &CharacterGameController::HandleAnimationComplete);
  animation->OnFigureClicked.Add(*this, &CharacterGameController::HandleAnimationClicked);
}

Task<> CharacterGameController::AppearAsync(CancellationToken token) {
  _tools->ChooseData(Tools::StandardPalettes::Current().tools);
  // A saved step of 0 or -1 gives nothing to go on with; a picture in AutoDrawing has its paint
  // loaded whatever the step.
  const bool goesOn = _content->SavedStep > 0 || _states->CurrentState() == State::AutoDrawing;
  const Shared<Texture> painted = goesOn ? co_await _progress->LoadAtlas(token) : nullptr;
  page->Open(painted);
  // Saved work was expected but couldn't be loaded, so the state has to go back to the start
  // before StartGame reads it.
  if (goesOn && !painted) BeginWithoutSavedWork();
  StartGame();
}

// The picture on its card stays until there is a new one.
void CharacterGameController::BeginWithoutSavedWork() {
  _content->SavedStep = -1;
  _events->BeginsAnew();
  _states->Initialize(Game::StateNodeData::Get(false, _content->ShouldSkipColoring));
}

Task<> CharacterGameController::HandleGameLoopAsync(CancellationToken token) {
  co_await NextFrame(token);  // opening the page has taken this one
  co_await Tools::RehearseToolsAsync(Object(), token);
  _userInputControl->EnableInteraction();
}

void CharacterGameController::StartGame() {
  const bool isStandard = _content->GetPackType() == PackType::Standard;
  // Packs other than the standard one get a thicker brush: a BrushSize of 10 becomes 13.
  _toolSize->SetValue(_content->BrushSize * (isStandard ? 1 : EducationalBrush));
  page->camera->Init(_content->IsCameraMoving, _content->ShouldSkipColoring);
  if (_content->ShouldUseCustomBackground)
    _background->Background.SetValue(UI::SpriteNamed("Backgrounds/MenuDefault"));
  if (_states->CurrentState() == State::Drawing) _commonSounds->PlaySound_WhooshZoomIn();
  view->ShowStage();
  _undoButton->SetActive(false);
  TellServer("game-start");
  _events->Started(page->StepCount());
  tracing->Begin(_input, _content->GetPackType());
}

// Reached from Drawing and from AutoDrawing. Only the first is celebrated; the second shows the
// whole page at once, with a zoom time of 0.
void CharacterGameController::HandleTraced() {
  PutTogether();
  if (_states->CurrentState() == State::Drawing) return CelebrateTracing();
  page->ShowWhole(0);
  LeaveTracing();
}

// Turns traced pieces into ones that can be filled. Painting states are cleared too, so that an
// undo while colouring can't reach back into the tracing.
void CharacterGameController::PutTogether() {
  if (_drawingTrail) _drawingTrail->StopSpawn();
  page->camera->Reset();
  ForEachPiece(page->steps, [this](Piece& piece) { page->pieces->PreparePieceForFilling(piece); });
  page->pieces->ClearPaintables();
  PaintingState::Current().ClearStates();
  _undoButton->SetActive(false);
}

// Only of the child's own: one that was finished before is there without a word.
void CharacterGameController::CelebrateTracing() {
  _commonSounds->PlaySound_WhooshZoomOut();
  CompleteGame();
  _events->FinishedTracing(page->StepCount());
  // Closes the tracing stage for the server; the matching start at the end follows once
  // LeaveTracing has begun the next stage.
  TellServer("game-complete");
  page->ShowWhole(ZoomOutTime);
  LeaveTracing();
  TellServer("game-start");
}

void CharacterGameController::LeaveTracing() {
  _content->PreloadAnimBg();
  // When colouring is skipped the animation begins from here directly, without MoveNext, just as
  // ApplyPainting begins it while the state is still Coloring.
  if (_states->NextState() == State::Animation) return BeginAnimation();
  _states->MoveNext();
  BeginColoring();
  ShowPaintHintAfter(0.5f, 1);
}

void CharacterGameController::BeginColoring() {
  // Made at the first colouring and kept for later returns from the animation. It is tied to the
  // steps of this figure, so ResetFigure drops it.
  if (!_targets) _targets = MakeTracked<TouchedPartSelector>(page->steps, *page->character, _input, *_tools);
  _targets->EnablePainting();
  view->ShowStage();
  _events->BeganColoring();
}

void CharacterGameController::ApplyPainting() {
  if (_states->CurrentState() != State::Coloring) return;
  _events->FinishedColoring();
  TellServer("game-complete");
  _commonSounds->PlaySound_ChooseTap();
  BeginAnimation();
}

void CharacterGameController::BeginAnimation() {
  StopPaintHint();
  if (_targets) _targets->DisablePainting();
  // The animation runs on by itself under this token, until Repaint, ResetFigure or Dispose
  // cancels it.
  const CancellationToken token = _gameplayCts.Restart();
  animation->ShowAnimationAsync(token).Forget();
  _events->BeganAnimation();
  _progress->SaveProgressAsync().Forget();  // it is finished, and now nothing can take it away
}

void CharacterGameController::AskToBeginAnew() {
  savePopup->Show([this] { BeginAnew(); }, nullptr, nullptr, true);
}

// One button with two meanings: while colouring it asks whether to begin anew, from the animation
// it goes back to colouring. In other states it does nothing.
void CharacterGameController::Repaint() {
  if (_states->CurrentState() == State::Coloring) return AskToBeginAnew();
  if (_states->CurrentState() != State::Animation) return;
  _gameplayCts.Cancel();
  OnRepaint();
  _events->ReturnsToColoring();
  _commonSounds->PlaySound_BackTap();
  _commonSounds->PlaySound_WhooshZoomIn();
  animation->End();
  // The state has to be Coloring again before BeginColoring, as taps and undo are judged by it.
  _states->MovePrevious();
  BeginColoring();
  TellServer("game-start");
  page->ShowWhole(BackToColoringTime);
  ShowPaintHintAfter(page->data.SecondDelay, page->data.HalfDuration);
}

// While tracing, undo is left to the tracing stage; while colouring it takes back everything at
// once.
void CharacterGameController::UndoStep() {
  _commonSounds->PlaySound_UndoTap();
  StopPaintHint();
  if (_states->CurrentState() == State::Drawing) tracing->Undo();
  if (_states->CurrentState() == State::Coloring) PaintingState::Current().UndoAll();
}

void CharacterGameController::ShowPaintHintAfter(float seconds, float blinkTime) {
  // Drops the call still waiting, so that there is one hint timer at a time however often this is
  // called.
  KillTweens(_hintDelay);
  CallLater(_hintDelay, seconds, [this, blinkTime] { ShowPaintHint(blinkTime); });
}

void CharacterGameController::ShowPaintHint(float time) {
  const TracingSettings& data = page->data;
  ForEachPiece(page->steps, [&](const Piece& piece) {
    if (piece.Fill && piece.Fill->View)
      HintByBlink(*piece.Fill->View, data.PaintColor, time, data.EaseIn, data.EaseOut);
  });
  // The hint keeps itself going until StopPaintHint or ResetFigure kills the timer. With a
  // SecondDelay of 3 it blinks again every 6 seconds.
  ShowPaintHintAfter(2 * data.SecondDelay, data.HalfDuration);
}

void CharacterGameController::StopPaintHint() {
  KillTweens(_hintDelay);
  ForEachPiece(page->steps, [](const Piece& piece) {
    if (piece.Fill && piece.Fill->View) StopHint(*piece.Fill->View);
  });
}

void CharacterGameController::PlayParticles(Vec2 position) {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  _commonSounds->PlaySound_Chimes();
  releaseParticles->Place().SetPosition(camera->ToWorld(position));
  // Follows the zoom, so that the burst looks equally large on the screen: at half of HomeSize it
  // is scaled by 0.5.
  releaseParticles->Place().SetLocalScale(camera->size / CameraController::HomeSize);
  releaseParticles->Play();
}

void CharacterGameController::HandleCharacterTapped(Vec2 position) {
  if (_states->CurrentState() == State::Coloring) PlayParticles(position);
}

bool CharacterGameController::IsUserDrawing() const {
  return _input.IsDrawing() && _states->CurrentState() != State::Animation;
}

// None during the animation or before a tool is chosen, so callers must expect null. The pack
// chooses the kind of trail, the tool its colour.
ParticleSystem* CharacterGameController::TryGetParticle() {
  if (_states->CurrentState() == State::Animation || !_tools->HasCurrentTool()) return nullptr;
  const Color color = _tools->CurrentTool()->stroke;
  switch (_content->GetPackType()) {
    case PackType::Numbers:
      return &trails->GetNumbersEffect(color);
    case PackType::Letters:
      return &trails->GetLettersEffect(color);
    default:
      return &trails->GetParticleEffect(color);
  }
}

void CharacterGameController::Tick() {
  _input.Update();
  if (_targets) _targets->FollowFinger();
}

void CharacterGameController::OnFixedStep() {
  if (_drawingTrail) _drawingTrail->Step();
}

// Takes down what uses the page before the page itself: _targets holds on to its steps, which
// Close clears. The state is reset last.
void CharacterGameController::ResetFigure() {
  _gameplayCts.Cancel();
  KillTweens(_hintDelay);
  tracing->End();
  animation->End();
  _targets = nullptr;
  page->Close();
  _content->Reset();
  _states->ResetState();
}

void CharacterGameController::BeginAnew() {
  view->ComeOutOfWhite();
  TellServer("game-complete");
  _events->Cleared();
  // Must come before ResetFigure: Forget asks the page whether there is a friend, and once closed
  // the page says no.
  _progress->Forget();
  ResetFigure();
  _isNeedExitPopupShow = true;
  OnRepaint();
  // Initialized again after ResetFigure has reset the state and before StartGame, which chooses
  // its sound by it.
  _states->Initialize(Game::StateNodeData::Get(false, _content->ShouldSkipColoring));
  page->Open();
  StartGame();
}

Task<> CharacterGameController::SaveOnLeaving() {
  co_await Delay(0.25);
  // Saving comes before ResetFigure, because a closed page counts as having no changes.
  co_await _progress->SaveForTheLastTime();
  ResetFigure();
  _tools->ResetToolData();
  co_await UnloadAsync();
}

Task<> CharacterGameController::UnloadAsync() {
  using namespace ContentDelivery;
  try {
    co_await WhenAll({_delivery->UnloadBundleFromMemoryByType<DownloadedLevel>(),
                      _delivery->UnloadBundleFromMemoryByType<DownloadedWorld>()});
  } catch (...) {  // the child gets out all the same
    Log::Exception(std::current_exception(), "unloading the picture's content");
  }
}

void CharacterGameController::Dispose() {
  _gameplayCts.Cancel();
  _drawingTrail = nullptr;
  // After DisposeAsync the content is already dealt with; removing it here would also take the
  // world that was kept for the next picture.
  if (!_isDisposed) _content->RemoveContent();
}

Task<> CharacterGameController::DisposeAsync(bool sameWorld) {
  _isDisposed = true;
  const std::string world = _content->WorldBundleUrl;
  _events->HandOverStage();
  co_await _progress->SaveForTheLastTime();
  ResetFigure();
  co_await _delivery->UnloadBundleFromMemoryByUrl(_content->LevelBundleUrl);
  // The next picture is of the same world, so its bundle stays in memory and just the level's data
  // goes.
  if (sameWorld) co_return _content->ClearOnlyLevelData();
  co_await _delivery->UnloadBundleFromMemoryByUrl(world);
  _content->RemoveContent();
}

}  // namespace App::PageDrawing
