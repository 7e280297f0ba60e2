#pragma once
#include <array>

#include "App/ContentDelivery/DownloadedBundles.h"
#include "App/ContentDelivery/WorldsData.h"
#include "App/Painting/Progress/IContentService.h"

namespace App::PageDrawing {

using namespace Engine;

// What the picture's world teaches, if anything.
enum class PackType { Standard = 0, Numbers = 1, Letters = 2 };

// The character that is drawn: menus hand it over, the game takes it from here.
class DrawingContentService : public Tracked, public Painting::IContentService {
 public:
  using Skeleton = std::shared_ptr<SkeletonAsset>;

  // As its world wants it.
  bool ShouldUseCustomBackground = false;
  bool ShouldSkipColoring = false;
  bool IsCameraMoving = false;
  float BrushSize = 0;  // world units

  std::string CurrentLevel, CurrentPack;         // the picture and its world
  int SavedStep = -1;                            // where to go on; -1: at the beginning
  Shared<Sprite> AnimationBg;                    // behind the finished character
  std::array<SharedClip, 2> LevelSounds;         // idle, action
  std::array<SharedClip, 2> OptionalVoiceOvers;  // short, full
  Skeleton CurrentFigure;
  Skeleton OptionalFigure;  // the friend of a letter or digit; most pictures have none
  std::string LevelBundleUrl, WorldBundleUrl;
  std::string PreviousScene;  // where leaving leads to

  std::string FileName() const override { return CurrentLevel; }
  PackType GetPackType() const;

  void SetDrawingContentData(std::shared_ptr<ContentDelivery::DownloadedLevel> level,
                             std::shared_ptr<ContentDelivery::DownloadedWorld> world);
  void SetLastLevelParams(const ContentDelivery::World& world, const std::string& levelName);
  void PrepareFigure();
  // Tells versions of the drawing apart: a page that was painted is of use only where its parts still lie.
  std::int32_t Drawing() const;
  void PreloadAnimBg();
  void Reset();  // what the game has taken

  // Before their bundles go.
  void RemoveContent();
  void ClearOnlyLevelData() { _currentLevel = nullptr; }  // the next picture is of the same world

 private:
  bool HasCurrentFigure() const;
  void TakeFigures(const ContentDelivery::DownloadedLevel& level);

  std::shared_ptr<ContentDelivery::DownloadedLevel> _currentLevel;
  std::shared_ptr<ContentDelivery::DownloadedWorld> _currentWorld;
  bool _isTakingFigures = false;
  std::string _previousPack, _previousLevel;  // whose figures were taken last
};

}  // namespace App::PageDrawing
