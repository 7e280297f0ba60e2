/*
 * Leads the child through a picture one step at a time and moves on once enough is painted.
 * Begin() hooks the input and ToNextStep() shows a step; then OnUpdate() under a moving finger, or
 * HandleRelease() when it lifts, asks TryApplyStep(), and ApplyStep() counts up and either returns
 * to ToNextStep() or ends the stage. Standard pictures are checked only on release. The flags for
 * dirty, filled, touched and applying belong to the current step and are reset when the next one
 * is shown.
 */
#include "App/Modes/PageDrawing/Game/TracingStage.h"

#include "App/Modes/PageDrawing/Page/StrokeFill.h"
#include "Core/Log.h"
#include "Core/Time.h"
#include "Painting/Painter.h"
#include "Scene/Scenes.h"

namespace App::PageDrawing {

using Game::State;

namespace {

constexpr int WrittenPercent = 92;  // of a stroke, before it is left under the moving finger

}  // namespace

void TracingStage::Begin(Game::SingleTouchInputController& input, PackType packType) {
  End();
  _input = &input;
  _packType = packType;
  _currentStep = 0;
  input.OnTap.Add(*this, &TracingStage::HandleTap);
  input.OnRelease.Add(*this, &TracingStage::HandleRelease);
  if (!IsStandard())
    for (const auto& step : page->steps) page->pieces->ShowPreview(*step);
  ToNextStep();
}

void TracingStage::End() {
  AbortTransitionToNextStep();
  _zoom.Cancel();
  _isStepApplying = _isPaintableDirty = false;
  if (!_input) return;
  _input->OnTap.Remove(*this, &TracingStage::HandleTap);
  _input->OnRelease.Remove(*this, &TracingStage::HandleRelease);
  _input = nullptr;
}

bool TracingStage::IsReplayed() const {
  // With SavedStep 3, steps 0, 1 and 2 are put in place without the child, and step 3 is the first
  // to be traced by hand.
  return _states->CurrentState() == State::AutoDrawing || _currentStep < _content->SavedStep;
}

void TracingStage::ToNextStep() {
  HintAfter(page->data.Delay);
  _isPaintableDirty = _isStepApplying = _isTouched = _isStrokeFilled = false;
  ShowStep();
  // ApplyStep() comes back here for the following step, so a replay runs through step after step
  // within one call, without zooming.
  if (IsReplayed()) return ApplyStep(true, true);
  ZoomToStep(_zoom.Restart()).Forget();
}

void TracingStage::ShowStep() {
  if (!IsStandard()) return page->pieces->ShowMask(*Current());
  ForEachPiece(Current(), [this](Piece& piece) { page->pieces->ShowPieceWithParameter(piece); });
}

Task<> TracingStage::ZoomToStep(CancellationToken token) {
  page->pieces->SetInteractable(false);
  co_await page->camera->TryZoomDrawingAsync(*page->pieces->BoxStencils);
  // End() cancels the token, and a zoom that outlives the stage must not switch the pieces on
  // again.
  if (!token.IsCancelled()) page->pieces->SetInteractable(true);
}

TracingStage::Coverage TracingStage::WholeCoverage() const {
  Coverage all;
  for (const PaintableView& view : page->pieces->Paintables) {
    if (!view.IsActive()) continue;
    all.count += view.Counter->CountA();
    all.total += view.Counter->Total();
  }
  return all;
}

TracingStage::Coverage TracingStage::StepCoverage() const {
  if (IsStandard() || page->pieces->Paintables.empty()) return WholeCoverage();
  // FinishStep() leaves the earlier strokes of such pictures standing, so only the last one in the
  // list counts for this step.
  const PaintableView& view = page->pieces->Paintables.back();
  return view.Counter ? Coverage{view.Counter->CountA(), view.Counter->Total()} : Coverage();
}

// What a finger paints on its way out of the last stroke doesn't make the next one.
int TracingStage::NeededPercent() const {
  return _input->IsDrawing() || !_isTouched ? WrittenPercent : page->data.Threshold.Value();
}

bool TracingStage::TryApplyStep(bool useDelay, bool canFinishGame) {
  const Coverage covered = StepCoverage();
  UpdateUndo(covered.count);
  if (covered.total == 0) Log::Warning("\"" + Current()->AttKey + "\" has nothing to trace");
  // Whole percents, cut down: 929 of 1000 gives 92, which is not above WrittenPercent, and 930
  // gives 93, which is. A step with nothing to trace counts as 100, or it could never be left.
  page->data.Percent.SetValue(covered.total > 0 ? covered.count * 100 / covered.total : 100);
  if (page->data.Percent.Value() <= NeededPercent()) return false;
  if (!IsStandard()) FillWrittenStroke();
  if (useDelay) {
    _inTransition = true;
    // A new touch during the delay kills this call through HandleTap(), and the next release has
    // to try again.
    CallLater(_stepDelay, page->data.NextStepDelay, [this] {
      _inTransition = false;
      _sounds->PlaySound_Random_WhooshGameplay();
      ApplyStep(false, true);
    });
    return true;
  }
  // Set before ApplyStep(), because ToNextStep() clears it for the next step. It stays set when
  // the last step waits for the finger, and keeps OnUpdate() from applying that step over and
  // over.
  _isStepApplying = true;
  ApplyStep(false, canFinishGame);
  return true;
}

void TracingStage::FillWrittenStroke() {
  // The last step can come here twice, under the moving finger and again at the release, but is
  // filled once.
  if (std::exchange(_isStrokeFilled, true)) return;
  const Painter* pen = Scenes::Current().FindComponent<Painter>();
  FillStroke(*page->pieces->Paintables.back().Paint, pen ? pen->tileTexture : nullptr);
}

void TracingStage::UpdateUndo(int count) {
  if ((count > 0) == _isPaintableDirty) return;
  _isPaintableDirty = count > 0;
  _undoButton->SetActive(_isPaintableDirty || CanUndoStep());
}

// What an earlier run has drawn stays.
bool TracingStage::CanUndoStep() const { return _currentStep > 0 && _currentStep != _content->SavedStep; }

void TracingStage::ApplyStep(bool isAutoDrawing, bool canFinishGame) {
  // The last step is not finished under a moving finger: OnUpdate() passes canFinishGame as false,
  // and the release calls again with true.
  const bool waitsForFinger = !canFinishGame && IsLastStep();
  if (!isAutoDrawing && (!waitsForFinger || _input->AnyPointerOverPainting()))
    StepDone(_input->MostRecentDrawingTouchPosition());
  if (waitsForFinger) return;
  AbortTransitionToNextStep();
  // Works on Current(), so it must run before the step is counted up.
  FinishStep(isAutoDrawing);
  ++_currentStep;
  if (_currentStep < page->StepCount()) {
    if (!isAutoDrawing) _undoButton->SetActive(CanUndoStep());
    return ToNextStep();
  }
  // FinishStep() has skipped these pieces, so their drawings are all put in place here at once.
  if (!IsStandard())
    ForEachPiece(page->steps, [&](Piece& piece) { page->pieces->ApplyDrawing(piece, isAutoDrawing); });
  End();
  Finished();
}

void TracingStage::FinishStep(bool isAutoDrawing) {
  if (!IsStandard()) return;
  ForEachPiece(Current(), [&](Piece& piece) { page->pieces->ApplyDrawing(piece, isAutoDrawing); });
  for (const PaintableView& view : page->pieces->Paintables) view.Hide();
}

void TracingStage::OnUpdate() {
  if (IsStandard() || !_input || _isStepApplying || _inTransition) return;
  _drawingUpdateCounter += Time::Delta();
  if (_drawingUpdateCounter < DrawingUpdateDelay) return;
  _drawingUpdateCounter = 0;
  if (_input->IsDrawing()) TryApplyStep(false, false);
}

void TracingStage::HandleTap() {
  _isTouched = true;
  AbortTransitionToNextStep();
  _previousPaintableCount = WholeCoverage().count;
  HintAfter(page->data.Delay);
}

void TracingStage::HandleRelease(Vec2) {
  if (_inTransition) return;
  HintAfter(page->data.Delay);
  if (_input->IsDrawing()) return;
  if (!TryApplyStep(true, true)) return ClearCrumb();
  if (IsStandard()) StepDone(_input->MostRecentDrawingTouchPosition());
}

// A finger that writes on past the end of the last stroke paints over the sign where this one begins.
void TracingStage::ClearCrumb() {
  // TryApplyStep() has just set Percent. Paint above Threshold is kept even without a touch of its
  // own, though it wasn't enough to pass.
  const bool isWritten = page->data.Percent.Value() > page->data.Threshold.Value();
  if (_isPaintableDirty && !_isTouched && !isWritten) ClearCurrentStep();
}

void TracingStage::AbortTransitionToNextStep() {
  _inTransition = false;
  KillTweens(_stepDelay);
  KillTweens(_hintDelay);
}

void TracingStage::HintAfter(float seconds) {
  KillTweens(_hintDelay);
  CallLater(_hintDelay, seconds, [this] { ShowDrawHint(); });
}

void TracingStage::ShowDrawHint() {
  if (_input && _input->IsDrawing() && WholeCoverage().count > _previousPaintableCount) return;
  const TracingSettings& data = page->data;
  Color color = data.HintColor;
  color.g *= data.IntensityColor;
  for (const PaintableView& view : page->pieces->Paintables)
    if (view.Template && view.Template->Object().IsActive())
      HintByBlink(*view.Template, color, data.HalfDuration, data.EaseIn, data.EaseOut);
  HintAfter(data.SecondDelay);
}

void TracingStage::Undo() {
  // A step waiting out its delay must not be applied once its paint is gone.
  AbortTransitionToNextStep();
  if (_isPaintableDirty)
    ClearCurrentStep();
  else if (CanUndoStep())
    RevertToPreviousStep();
}

void TracingStage::ClearCurrentStep() {
  if (IsStandard())
    page->pieces->ClearDrawingStep();
  else
    page->pieces->Paintables.back().Clear();
  _isPaintableDirty = _isStepApplying = _isStrokeFilled = false;
  _undoButton->SetActive(CanUndoStep());
  HintAfter(page->data.Delay);
}

void TracingStage::RevertToPreviousStep() {
  // The step on show and the one before it are both taken away, since ToNextStep() shows the
  // earlier one anew: from step 4 that is 4 and 3. CanUndoStep() must have agreed first, as a step
  // below SavedStep would be replayed at once.
  page->pieces->RemoveStep(*Current());
  --_currentStep;
  page->pieces->RemoveStep(*Current());
  _undoButton->SetActive(CanUndoStep());
  ToNextStep();
}

}  // namespace App::PageDrawing
