#pragma once
#include "App/Painting/Progress/SafeSave.h"
#include "Core/Time.h"

namespace App::Painting {

// Also saves while the child paints, so that a crash or an empty battery takes next to nothing: when its
// fingers have rested for a moment, and if they never do, as one of them is lifted. A hand that lies on the
// display rests, too.
class SaveAtRest : public SafeSave, public ITickable {
 public:
  static constexpr double Rest = 2, LongestUnsaved = 20;  // seconds

  void Tick() override;

 protected:
  // Of the paint: what else is unsaved may be in the middle of a change that nobody should find saved.
  virtual bool HasNewPaint() const = 0;

 private:
  double LastWork() const;
  void SaveNewPaint();

  double _restsSince = 0, _savedAt = Time::Now();
  bool _isSavedInRest = true;
};

}  // namespace App::Painting
