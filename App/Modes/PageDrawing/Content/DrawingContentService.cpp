#include "App/Modes/PageDrawing/Content/DrawingContentService.h"

#include "Core/Finally.h"
#include "Core/LowerCase.h"

namespace App::PageDrawing {

void DrawingContentService::SetDrawingContentData(std::shared_ptr<ContentDelivery::DownloadedLevel> level,
                                                  std::shared_ptr<ContentDelivery::DownloadedWorld> world) {
  currentLevel_ = std::move(level);
  currentWorld_ = std::move(world);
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
  return CurrentSpine && previousPack_ == CurrentPack && previousLevel_ == CurrentLevel;
}

void DrawingContentService::PrepareSpine() {
  if (isTakingSpines_) return;
  if (HasCurrentSpine()) return OnSpineSet();
  if (!currentLevel_ || !currentLevel_->SpineAnimation)
    throw Failure("the picture " + CurrentPack + "/" + CurrentLevel + " has no character");
  isTakingSpines_ = true;
  const Finally taken([this] { isTakingSpines_ = false; });
  TakeSpines(*currentLevel_);
  OnSpineSet();
}

void DrawingContentService::TakeSpines(const ContentDelivery::DownloadedLevel& level) {
  previousPack_ = CurrentPack;
  previousLevel_ = CurrentLevel;
  CurrentSpine = level.SpineAnimation;
  OptionalSpine = level.FullSpineAnimation;
  LevelSounds = {level.IdleSound, level.ActionSound};
  OptionalVoiceOvers = {level.VoiceOver, level.FullVoiceOver};
}

void DrawingContentService::PreloadAnimBg() {
  if (currentLevel_ && currentLevel_->Background)
    AnimationBg = currentLevel_->Background;
  else if (currentWorld_ && currentWorld_->Background)
    AnimationBg = currentWorld_->Background;
}

void DrawingContentService::Reset() {
  AnimationBg = nullptr;
  CurrentSpine = nullptr;
  LevelSounds = {};
  OptionalVoiceOvers = {};
}

void DrawingContentService::RemoveContent() {
  currentLevel_ = nullptr;
  currentWorld_ = nullptr;
}

Tools::PackType PackTypeProvider::GetPackType() const {
  const std::string pack = LowerCase(content_.CurrentPack);
  if (pack == "numbers") return Tools::PackType::Numbers;
  if (pack == "letters") return Tools::PackType::Letters;
  return Tools::PackType::Standard;
}

}  // namespace App::PageDrawing
