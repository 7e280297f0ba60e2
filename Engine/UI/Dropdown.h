#pragma once
#include <string>
#include <vector>

#include "Core/Event.h"
#include "UI/Label.h"
#include "UI/Selectable.h"

namespace Engine::UI {

// Shows one of several texts; a tap opens the list of all.
class Dropdown : public SelectableElement<Dropdown>, public IPointerClickHandler, public ISubmitHandler {
 public:
  Ref<Label> caption;
  Event<int> changed;

  const std::vector<std::string>& Options() const { return options_; }
  Dropdown& Options(std::vector<std::string> options);  // in place of the old ones
  void AddOptions(const std::vector<std::string>& options);
  int Value() const { return value_; }
  void Set(int index);
  void SetSilently(int index);

  void Open();
  void Close();
  bool IsOpen() const { return bool(list_); }

  void OnPointerClick(PointerEvent&) override { Open(); }
  void OnSubmit(EventData&) override { Open(); }
  void OnDisabled() override;

 private:
  void Choose(int index);
  std::vector<std::string> options_;
  int value_ = 0;
  Ref<SceneObject> list_;
};

}  // namespace Engine::UI
