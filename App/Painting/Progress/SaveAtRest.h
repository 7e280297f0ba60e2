#pragma once
#include "App/Painting/Progress/SafeSave.h"

namespace App::Painting {

// Also saves whenever the child's fingers have rested for a moment, so that a crash or an empty battery takes
// next to nothing.
class SaveAtRest : public SafeSave, public ITickable {
 public:
  static constexpr double Rest = 2;  // seconds

  void Tick() override;

 protected:
  // Of the paint: what else is unsaved may be in the middle of a change that nobody should find saved.
  virtual bool HasNewPaint() const = 0;
  virtual Task<> SaveRested() { return SaveProgressAsync(); }

 private:
  double _restsSince = 0;
  bool _isSavedInRest = true;
};

}  // namespace App::Painting
