#pragma once
#include <functional>

#include "Core/Event.h"
#include "UI/Selectable.h"

namespace Engine::UI {

class Button : public SelectableElement<Button>, public IPointerClickHandler, public ISubmitHandler {
 public:
  Event<> clicked;

  Image& Picture() const { return Object().Get<Image>(); }

  template <class Owner, class Method>
  Button& OnClick(Owner& owner, Method method) {
    clicked.Add(Delegate<>(owner, std::move(method)));
    return *this;
  }

  void OnPointerClick(PointerEvent&) override { Click(); }
  void OnSubmit(EventData&) override { Click(); }

 private:
  void Click();
};

}  // namespace Engine::UI
