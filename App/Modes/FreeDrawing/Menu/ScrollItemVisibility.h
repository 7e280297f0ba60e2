#pragma once
#include "UI/RectTransform.h"

namespace App::FreeDrawing {

using namespace Engine;

// On a card in a scroll view: tells when it comes into view, and when it is far out of it again. Whoever owns
// the view lets it look.
class ScrollItemVisibility : public Component {
 public:
  static constexpr float ViewsKept = 1;  // on each side of what is seen

  Event<> OnBecameVisible, OnBecameInVisible;

  bool IsVisible() const { return _isVisible; }
  void CalculateVisibility();

 private:
  bool IsWithin(float views) const;

  bool _isVisible = false;
};

}  // namespace App::FreeDrawing
