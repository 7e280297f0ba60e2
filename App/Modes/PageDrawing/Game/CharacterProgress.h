#pragma once
#include "App/Game/GameStateService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Modes/PageDrawing/Game/TracingStage.h"
#include "App/Modes/PageDrawing/Page/PaintedAtlas.h"
#include "App/Painting/Progress/SafeSave.h"

namespace App::PageDrawing {

// What is kept of a character, in the folder of its world:
//   atlas/Cat.png   the steps drawn so far with their paint, to go on with
//   atlas/Cat.json  their number
//   Cat.png         how it looks when all steps are drawn, for its card
// Letters and digits with their friends are played anew each time.
class CharacterProgress : public Painting::SafeSave {
 public:
  CharacterProgress(CharacterPage& page, TracingStage& tracing, Camera& snapCamera,
                    DrawingContentService& content, DrawingProgressService& steps,
                    Game::GameStateService& states)
      : _page(page),
        _tracing(tracing),
        _snapCamera(snapCamera),
        _content(content),
        _steps(steps),
        _states(states) {}

  // False when there is nothing to go on with.
  bool TryApplyCachedSpineAtlas();
  void Forget();
  // Without holding up a frame, while the child watches something else. Until it is done, any other save
  // takes all at once.
  Task<> SaveOverFramesAsync(CancellationToken token);

 protected:
  bool HasChanges() const override { return _page.IsOpen() && !_page.HasOptional(); }
  Task<> Save() override;

 private:
  struct Pictures {
    AtlasToKeep atlas;
    Image icon;  // none until all is traced
  };

  Path Folder() const;
  std::string AtlasName() const { return "atlas/" + IconName(); }
  std::string IconName() const { return _content.CurrentLevel + ".png"; }
  bool IsTraced() const;
  AtlasToKeep TakeAtlas() const;
  Image GetSnapshot();

  CharacterPage& _page;
  TracingStage& _tracing;
  Camera& _snapCamera;
  DrawingContentService& _content;
  DrawingProgressService& _steps;
  Game::GameStateService& _states;
  std::optional<Pictures> _taken;  // for the save that begins
};

}  // namespace App::PageDrawing
