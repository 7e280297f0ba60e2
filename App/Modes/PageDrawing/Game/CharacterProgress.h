#pragma once
#include "App/Game/GameStateService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Modes/PageDrawing/Game/TracingStage.h"
#include "App/Modes/PageDrawing/Page/PaintedAtlas.h"
#include "App/Painting/Progress/SaveAtRest.h"

namespace App::PageDrawing {

// What is kept of a character, in the folder of its world:
//   atlas/Cat.png   the steps drawn so far with their paint, to go on with
//   atlas/Cat.json  their number, and of which version of the drawing they are
//   Cat.png         how it looks when all steps are drawn, for its card
// Letters and digits with their friends are played anew each time.
class CharacterProgress : public Painting::SaveAtRest {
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

  // None when there is nothing to go on with. Before the page is opened: until then nothing can be saved over
  // it.
  Task<Shared<Texture>> LoadAtlas(CancellationToken token);
  void Forget();
  // Without holding up a frame. Until it is done, any other save takes all at once; it ends without a save
  // when the child works on.
  Task<> SaveOverFramesAsync(CancellationToken token);

 protected:
  bool HasChanges() const override { return _page.IsOpen() && !_page.HasOptional(); }
  bool HasNewPaint() const override;
  Task<> SaveRested() override { return SaveOverFramesAsync({}); }
  Task<> Save() override;

 private:
  // What the child has done so far. Lines count once their step stands.
  struct Work {
    std::string level;
    int steps = 0;
    std::vector<std::uint64_t> paint;  // versions of what is coloured
    bool operator==(const Work&) const = default;
  };
  struct Pictures {
    AtlasToKeep atlas;
    Image icon;  // none until all is traced
  };

  Path Folder() const;
  std::string AtlasName() const { return "atlas/" + IconName(); }
  std::string IconName() const { return _content.CurrentLevel + ".png"; }
  bool IsTraced() const;
  Work CurrentWork() const;
  AtlasToKeep TakeAtlas() const;
  Image GetSnapshot();

  CharacterPage& _page;
  TracingStage& _tracing;
  Camera& _snapCamera;
  DrawingContentService& _content;
  DrawingProgressService& _steps;
  Game::GameStateService& _states;
  Work _saved;
  int _timesForgotten = 0;
  std::optional<Pictures> _taken;  // for the save that begins
};

}  // namespace App::PageDrawing
