#pragma once
#include "Core/Event.h"
#include "Input/Handlers.h"
#include "Scene/Component.h"

namespace App::Onboarding {

// Tells when a drag over its object begins and ends.
class DragEventListener : public Engine::Component,
                          public Engine::IBeginDragHandler,
                          public Engine::IDragHandler,
                          public Engine::IEndDragHandler {
 public:
  Engine::Event<> OnDragBegin, OnDragEnd;

  void OnBeginDrag(Engine::PointerEvent&) override { OnDragBegin(); }
  void OnDrag(Engine::PointerEvent&) override {}
  void OnEndDrag(Engine::PointerEvent&) override { OnDragEnd(); }
};

}  // namespace App::Onboarding
