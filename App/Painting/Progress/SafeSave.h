#pragma once
#include "Async/Task.h"
#include "Injection/Roles.h"

namespace App::Painting {

using namespace Engine;

// Keeps what the child has open in a game: when it leaves, and whenever the app goes to the background, from
// where it may never come back. One save follows the other, but the one for the background waits for none: no
// frames come any more that an earlier one may need. Only what has changed is saved. A failure is told to the
// child's parents; nobody has to deal with it.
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
  void SaveForBackground() { _lastSave = WhenAll({SaveChanges(), _lastSave}); }
  Task<> SaveAfter(Task<> previous);
  Task<> SaveChanges();

  Task<> _lastSave = Finished();
};

}  // namespace App::Painting
