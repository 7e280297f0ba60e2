#include "App/Modes/ColorByNumber/Game/Quarters/State.h"

#include "Async/Waits.h"

namespace App::ColorByNumber {

void State::OnCreated() {
  _palettePresenter->OnButtonClick.Add(*this, &State::ChangeNumber);
  _input->OnTap.Add(*this, &State::HandleTap);
  _input->OnInputReleased.Add(*this, &State::HandleRelease);
  _clickHandler->OnWrongClick.Add(*this, &State::HandleWrongClick);
}

Task<> State::PlayAsync(const StateImagesData& quarter, bool zoomFromFullView, CancellationToken token) {
  co_await _testCalculator->ZoomToQuadrant(quarter.Index, zoomFromFullView, token);
  Start(quarter);
  ShowNumbers(token).Forget();
  co_await WaitUntil([this] { return !_isCanPainting; }, token);
  co_await ExitAsync(token);
}

void State::Start(const StateImagesData& quarter) {
  _imageClickers = quarter.Images;
  _numberUnpaintedImages = 0;
  for (ImageClicker* image : _imageClickers) {
    image->SetEnableFlagForCollider(true);
    if (image->IsFullyPainted()) continue;
    ++_numberUnpaintedImages;
    _palettePresenter->RegisterStateId(image->ColorId);
    image->OnFinishingPainting.Add(*this, &State::TryFinished);
  }
  _isCanPainting = _numberUnpaintedImages > 0;
  if (!_isCanPainting) return;  // the child left at its last field
  _palettePresenter->ShowPalette();
  _brush->SetColorAndId(_gameState->selectedColor, _gameState->selectedNumber);
  _highlightController->Open(_imageClickers);
  _highlightController->StartHints();
  _brush->EnableBrush();
  _input->StartInputLoop();
}

Task<> State::ShowNumbers(CancellationToken token) {
  _audioConfiguration->NumberAppear.Play();
  for (ImageClicker* image : _imageClickers) {
    if (image->IsFullyPainted()) continue;
    image->PlayTextAnimation();
    co_await Delay(_config->DurationWaitBetweenTurningOnTextAnimation, token);
  }
}

void State::ChangeNumber() {
  _brush->SetColorAndId(_gameState->selectedColor, _gameState->selectedNumber);
  _highlightController->ShowNumber();
  _highlightController->StartHints();
}

void State::TryFinished(int colorId) {
  _progress->HandleClaim();
  _highlightController->StopHints();
  _palettePresenter->Test(colorId);
  --_numberUnpaintedImages;
}

void State::HandleTap() {
  _highlightController->StopHints();
  if (!_coloring->IsProcessing()) _picture->Picture().strokes->Clear();
}

void State::HandleRelease() {
  if (!_isCanPainting) return;
  _progress->SaveRecord();
  _palettePresenter->TryDisableButton();
  _highlightController->StartHints();
  _isCanPainting = _numberUnpaintedImages > 0;
}

void State::HandleWrongClick() { _highlightController->ShowHint(); }

Task<> State::ExitAsync(CancellationToken token) {
  FastExit();
  _palettePresenter->HidePalette();
  co_await Delay(_config->DurationStopState, token);
  co_await WaitUntil([this] { return !_coloring->IsProcessing(); }, token);
  _audioConfiguration->StateExit.Play();
  co_await particles->PlayAnimationAsync(0.15f, token);
}

void State::FastExit() {
  _isCanPainting = false;
  _input->StopInputLoop();
  _brush->DisableBrush();
  _highlightController->StopHints();
  for (ImageClicker* image : _imageClickers) {
    image->SetEnableFlagForCollider(false);
    image->OnFinishingPainting.Remove(*this, &State::TryFinished);
  }
}

}  // namespace App::ColorByNumber
