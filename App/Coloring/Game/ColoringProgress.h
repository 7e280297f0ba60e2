#pragma once
#include "App/Coloring/Game/ColoringGameView.h"
#include "App/Painting/Canvas/IPaintableCanvasProvider.h"
#include "App/Painting/Progress/IDrawingProgressService.h"
#include "App/Popups/PopupsShowingService.h"

namespace App::Coloring {

// Keeps the open picture: when the child leaves it, and whenever the app goes to the background, from where
// it may never come back.
class ColoringProgress : public Tracked, public IInitializable {
 public:
  ColoringProgress(Painting::IDrawingProgressService& progressService,
                   Painting::IPaintableCanvasProvider& canvas, ColoringGameView& view,
                   Popups::PopupsShowingService& popups)
      : _progressService(progressService), _canvas(canvas), _view(view), _popups(popups) {}

  void Initialize() override;

  Task<> LoadProgress(CancellationToken token);
  // Only what has changed since. A failure is told to the child's parents, and nobody has to deal with it.
  Task<> SaveProgressAsync() { return lastSave_ = SaveAfter(lastSave_); }
  void ClearProgress();

 private:
  void SaveInBackground() { SaveProgressAsync().Forget(); }
  Task<> SaveAfter(Task<> previous);
  Task<> TrySave();

  Painting::IDrawingProgressService& _progressService;
  Painting::IPaintableCanvasProvider& _canvas;
  ColoringGameView& _view;
  Popups::PopupsShowingService& _popups;
  Task<> lastSave_ = Finished();
  bool isLoaded_ = false;
};

}  // namespace App::Coloring
