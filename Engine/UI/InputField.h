#pragma once
#include <string>

#include "Core/Event.h"
#include "UI/Label.h"
#include "UI/Selectable.h"

namespace Engine::UI {

// A line of text that is written with a keyboard while the field is selected.
class InputField : public SelectableElement<InputField>,
                   public IUpdateSelectedHandler,
                   public IDeselectHandler {
 public:
  Ref<Label> label, placeholder;
  std::size_t limit = 0;  // of characters; 0: none
  Event<const std::string&> changed, endEdit;

  const std::string& Text() const { return text_; }
  void SetText(std::string text);

  void OnSelect(EventData& event) override;
  void OnUpdateSelected(EventData& event) override;
  void OnDeselect(EventData& event) override;

 private:
  void Write(std::string text);
  void Show(bool withCaret);

  std::string text_;
  bool isWriting_ = false;
};

}  // namespace Engine::UI
