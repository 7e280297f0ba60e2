#pragma once
#include "Async/Task.h"
#include "Injection/Roles.h"

namespace App::Painting {

using namespace Engine;

// Keeps what the child has open in a game: when it leaves, and whenever the app goes to the background, from
// where it may never come back. One save follows the other, and only what has changed is saved. A failure is
// told to the child's parents; nobody has to deal with it.
//
// Each mode says what its saves are.
class SafeSave : public Tracked, public IInitializable, public FinishesItsFlows {
 public:
  void Initialize() override;
  Task<> SaveProgressAsync() { return _lastSave = SaveAfter(_lastSave); }

 protected:
  virtual bool HasChanges() const = 0;  // asked before each save
  virtual Task<> Save() = 0;

 private:
  void SaveInBackground() { SaveProgressAsync().Forget(); }
  Task<> SaveAfter(Task<> previous);

  Task<> _lastSave = Finished();
};

}  // namespace App::Painting
