#include "App/Modes/PageDrawing/Content/DrawingContentService.h"

#include "Core/Finally.h"
#include "Core/LowerCase.h"

namespace App::PageDrawing {

void DrawingContentService::SetDrawingContentData(std::shared_ptr<ContentDelivery::DownloadedLevel> level,
                                                  std::shared_ptr<ContentDelivery::DownloadedWorld> world) {
  _currentLevel = std::move(level);
  _currentWorld = std::move(world);
}

void DrawingContentService::SetLastLevelParams(const ContentDelivery::World& world,
                                               const std::string& levelName) {
  ShouldUseCustomBackground = world.UseCustomBackground;
  ShouldSkipColoring = world.DrawingStateOnly;
  IsCameraMoving = world.IsCameraMoving;
  BrushSize = world.BrushSize / 1000;
  CurrentPack = world.name;
  CurrentLevel = levelName;
}

bool DrawingContentService::HasCurrentSpine() const {
  return CurrentSpine && _previousPack == CurrentPack && _previousLevel == CurrentLevel;
}

void DrawingContentService::PrepareSpine() {
  if (_isTakingSpines) return;
  if (HasCurrentSpine()) return OnSpineSet();
  if (!_currentLevel || !_currentLevel->SpineAnimation)
    throw Failure("the picture " + CurrentPack + "/" + CurrentLevel + " has no character");
  _isTakingSpines = true;
  const Finally taken([this] { _isTakingSpines = false; });
  TakeSpines(*_currentLevel);
  OnSpineSet();
}

void DrawingContentService::TakeSpines(const ContentDelivery::DownloadedLevel& level) {
  _previousPack = CurrentPack;
  _previousLevel = CurrentLevel;
  CurrentSpine = level.SpineAnimation;
  OptionalSpine = level.FullSpineAnimation;
  LevelSounds = {level.IdleSound, level.ActionSound};
  OptionalVoiceOvers = {level.VoiceOver, level.FullVoiceOver};
}

void DrawingContentService::PreloadAnimBg() {
  if (_currentLevel && _currentLevel->Background)
    AnimationBg = _currentLevel->Background;
  else if (_currentWorld && _currentWorld->Background)
    AnimationBg = _currentWorld->Background;
}

void DrawingContentService::Reset() {
  AnimationBg = nullptr;
  CurrentSpine = nullptr;
  LevelSounds = {};
  OptionalVoiceOvers = {};
}

void DrawingContentService::RemoveContent() {
  _currentLevel = nullptr;
  _currentWorld = nullptr;
}

Tools::PackType PackTypeProvider::GetPackType() const {
  const std::string pack = LowerCase(_content.CurrentPack);
  if (pack == "numbers") return Tools::PackType::Numbers;
  if (pack == "letters") return Tools::PackType::Letters;
  return Tools::PackType::Standard;
}

}  // namespace App::PageDrawing
