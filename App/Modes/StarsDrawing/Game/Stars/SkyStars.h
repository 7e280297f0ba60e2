#pragma once
#include "App/Modes/StarsDrawing/Game/Character/CharacterPartsView.h"
#include "App/Modes/StarsDrawing/Game/Stars/StarItemsView.h"
#include "App/Modes/StarsDrawing/Progress/CardSaveData.h"

namespace App::StarsDrawing {

// All stars that are in the sky, step by step; the last step is the one that is traced. Lit ones twinkle, one
// at a time.
class SkyStars : public Component {
 public:
  ColorConfig* currentColor = nullptr;

  Required<CharacterPartsView> character{*this, "character"};

  // Along the step's path, which it gives back.
  PathGenerationData SpawnItemsForStep(const GameStepData& step, int sortingOrder);
  void WakeUp() { Last()->WakeUp(); }
  void SetSortingOrder(int sortingOrder);  // of the last step, as all that follow
  void OnCurveSegmentErased(int star);
  void OnCurveSegmentsErased();  // all that still sleep, one after the other
  void AutoFillSegmentsFromSaveData(const CardSaveData& saveData);
  void KeepSteps(std::size_t count);  // the first ones

  std::vector<std::vector<Color>> ColorsOfSteps() const;

  void OnUpdate() override;

 private:
  StarItemsView* Last() const { return _stepsItems.empty() ? nullptr : _stepsItems.back().Get(); }
  void ShineAnyStar();

  std::vector<Ref<StarItemsView>> _stepsItems;
  bool _stepIsLooped = false;
  double _nextShine = 0;
  Random _random = OfRun<Random>().Another();
};

}  // namespace App::StarsDrawing
