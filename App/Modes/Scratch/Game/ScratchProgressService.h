#pragma once
#include "App/Menus/CardsGallery/CardProgressUpdatedStateChecker.h"
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Painting/Progress/WrapperProgressService.h"
#include "App/PaintingScreen/Picture/PictureProgress.h"

namespace App::Scratch {

// What is kept of a picture: that it was scratched free, for good, and its paint. The menu shows the last one
// that was saved changing from its previous icon to the new one.
class ScratchProgressService : public PaintingScreen::PictureProgress {
 public:
  ScratchProgressService(Painting::WrapperProgressService& saves, Painting::IPaintableCanvasProvider& canvas,
                         PaintingScreen::PictureGameView& view, const ScratchContentService& content)
      : PictureProgress(saves, canvas, view), _saves(saves), _content(content) {}

  bool IsBrandBoostShowed = true;  // false from when the picture is free until the mascot has come

  bool IsScratchStageCompleted() const;
  // A picture that is free is worth its icon, even without paint.
  void SaveScratchStageCompleted();
  void ClearProgress() override;

 protected:
  bool HasChanges() const override { return _isCardModifiedInSession || PictureProgress::HasChanges(); }
  Task<> Save() override;

 private:
  std::string StageKey() const { return "scratch_" + _content.FileName() + "_ScratchStageCompleted"; }

  Painting::WrapperProgressService& _saves;
  const ScratchContentService& _content;
  bool _isCardModifiedInSession = false;
  bool _isPreviousIconKept = false;
};

}  // namespace App::Scratch
