#pragma once
#include <vector>

#include "Async/Task.h"
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

struct RectProperty {
  Vec2 pivot, anchoredPosition, anchorMax, anchorMin, sizeDelta;

  static RectProperty Of(const UI::RectTransform& rect);
  void ApplyTo(UI::RectTransform& rect) const;
};

// Puts everything on all screens back where it was, for when the screen was turned meanwhile.
class RectsPositionSaver : public Tracked {
 public:
  Task<> SaveProperties();
  Task<> RevertRects();  // what is gone by then is left out

 private:
  struct SavedRect {
    Ref<UI::RectTransform> rect;
    RectProperty property;
  };
  std::vector<SavedRect> _canvasProperties;
};

}  // namespace Workshop
