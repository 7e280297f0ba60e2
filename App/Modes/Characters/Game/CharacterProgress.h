#pragma once
#include "App/Game/GameStateService.h"
#include "App/Modes/Characters/Content/TracingProgress.h"
#include "App/Modes/Characters/Game/TracingStage.h"
#include "App/Painting/Progress/SaveAtRest.h"

namespace App::Characters {

// What is kept of a character, in the folder of its world:
//   atlas/Cat.png   the steps drawn so far with their paint, to go on with
//   atlas/Cat.json  their number, and of which version of the drawing they are
//   Cat.png         how it looks when all steps are drawn, for its card
// Letters and digits with their friends are played anew each time.
class CharacterProgress : public Painting::SaveAtRest {
 public:
  CharacterProgress(CharacterPage& page, TracingStage& tracing, Camera& snapCamera, ChosenCharacter& chosen,
                    TracingProgress& steps, Game::GameStateService& states)
      : _page(page),
        _tracing(tracing),
        _snapCamera(snapCamera),
        _chosen(chosen),
        _steps(steps),
        _states(states) {}

  void Initialize() override;
  // The atlas to go on with, if there is one that fits. To be called before the page is opened: from then on
  // a save may replace its file.
  Task<Shared<Texture>> LoadAtlas(CancellationToken token);
  void CountAsSaved();  // what stands on the page before the child has done anything
  void Forget();

 protected:
  bool HasChanges() const override;
  bool HasNewPaint() const override { return HasChanges() && CurrentWork().steps > 0; }
  std::size_t RoomToSave() const override;
  Task<> Save() override;

 private:
  // What the child has done so far. A line counts once its step is finished.
  struct Work {
    std::string character;
    int steps = 0;
    int lines = 0;                     // their version: one drawn anew may have another colour
    std::vector<std::uint64_t> paint;  // versions of what is coloured
    bool operator==(const Work&) const = default;
  };

  Path Folder() const;
  std::string AtlasName() const { return "atlas/" + IconName(); }
  std::string IconName() const { return _chosen.name + ".png"; }
  bool IsTraced() const;
  bool IsOfThisDrawing(const Texture& atlas) const;
  Work CurrentWork() const;
  Task<> AddPicturesTo(FileSet& files);
  Image GetSnapshot();

  CharacterPage& _page;
  TracingStage& _tracing;
  Camera& _snapCamera;
  ChosenCharacter& _chosen;
  TracingProgress& _steps;
  Game::GameStateService& _states;
  Work _saved;
  int _lastOrder = 0;  // the number of the last order to save or to forget
};

}  // namespace App::Characters
