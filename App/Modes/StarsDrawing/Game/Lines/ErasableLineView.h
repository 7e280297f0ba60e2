#pragma once
#include "App/Modes/StarsDrawing/Game/Lines/ErasableLine.h"
#include "Spline/SplineRenderer.h"

namespace App::StarsDrawing {

// A soft line over fine dashes. Where the child has been the line is gone; the dashes stay.
class ErasableLineView : public Component {
 public:
  void Show(const ErasableLine& line, const std::vector<TangentMode>& tangentModes);
  void Erase(int segment);
  void SetAlpha(float alpha);
  void SetSortingOrder(int order);

  void OnCreated() override;

 private:
  std::vector<SplineRenderer*> _shapes;  // from back to front; the dashes first
};

}  // namespace App::StarsDrawing
