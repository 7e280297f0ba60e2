#pragma once
#include "Scene/SceneObject.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Layout {

// Shows the frame of a drawing screen that fits its shape: one for long phones, one for all others.
class DrawingRect : public Engine::Component {
 public:
  Engine::Required<Engine::SceneObject> _safeAreaLongPhone{*this, "_safeAreaLongPhone"};
  Engine::Required<Engine::SceneObject> _safeAreaDefault{*this, "_safeAreaDefault"};

  void OnCreated() override {
    const bool isLongPhone = Toolkit::ScreenUtils::IsLongPhone();
    _safeAreaLongPhone->SetActive(isLongPhone);
    _safeAreaDefault->SetActive(!isLongPhone);
  }
};

}  // namespace App::Layout
