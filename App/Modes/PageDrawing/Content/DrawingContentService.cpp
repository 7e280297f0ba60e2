#include "App/Modes/PageDrawing/Content/DrawingContentService.h"

#include "App/ContentDelivery/TextHash.h"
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

bool DrawingContentService::HasCurrentFigure() const {
  return CurrentFigure && _previousPack == CurrentPack && _previousLevel == CurrentLevel;
}

void DrawingContentService::PrepareFigure() {
  if (_isTakingFigures) return;
  if (HasCurrentFigure()) return;
  if (!_currentLevel || !_currentLevel->CharacterSkeleton)
    throw Failure("the picture " + CurrentPack + "/" + CurrentLevel + " has no character");
  _isTakingFigures = true;
  const Finally taken([this] { _isTakingFigures = false; });
  TakeFigures(*_currentLevel);
}

void DrawingContentService::TakeFigures(const ContentDelivery::DownloadedLevel& level) {
  _previousPack = CurrentPack;
  _previousLevel = CurrentLevel;
  CurrentFigure = level.CharacterSkeleton;
  OptionalFigure = level.FinalSkeleton;
  LevelSounds = {level.IdleSound, level.ActionSound};
  OptionalVoiceOvers = {level.VoiceOver, level.FullVoiceOver};
}

std::int32_t DrawingContentService::Drawing() const {
  std::string parts;
  for (const AtlasRegion& part : CurrentFigure->GetAtlas().Regions()) {
    parts += part.name;
    for (const int number : {part.x, part.y, part.width, part.height}) parts += " " + std::to_string(number);
  }
  return ContentDelivery::texthash(parts);
}

void DrawingContentService::PreloadAnimBg() {
  if (_currentLevel && _currentLevel->Background)
    AnimationBg = _currentLevel->Background;
  else if (_currentWorld && _currentWorld->Background)
    AnimationBg = _currentWorld->Background;
}

void DrawingContentService::Reset() {
  AnimationBg = nullptr;
  CurrentFigure = nullptr;
  LevelSounds = {};
  OptionalVoiceOvers = {};
}

void DrawingContentService::RemoveContent() {
  _currentLevel = nullptr;
  _currentWorld = nullptr;
}

PackType DrawingContentService::GetPackType() const {
  const std::string pack = LowerCase(CurrentPack);
  if (pack == "numbers") return PackType::Numbers;
  if (pack == "letters") return PackType::Letters;
  return PackType::Standard;
}

}  // namespace App::PageDrawing
