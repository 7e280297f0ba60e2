#pragma once
#include "UI/Canvas.h"

namespace App::Popups {

using namespace Engine;

// Where a scene shows its popups.
class IPopupCanvasProvider {
 public:
  virtual ~IPopupCanvasProvider() = default;
  virtual UI::Canvas& PopupCanvas() const = 0;
};

class PopupCanvasProvider : public Component, public IPopupCanvasProvider {
 public:
  Required<UI::Canvas> canvas{*this, "canvas"};
  UI::Canvas& PopupCanvas() const override { return *canvas; }
};

}  // namespace App::Popups
