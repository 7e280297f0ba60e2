#pragma once
#include "Workshop/Bench.h"
#include "Workshop/MenuScroll/MenuScrollView.h"

namespace Workshop {

// Seven copies of a template in a menu that goes round.
class TestScroll : public MenuScrollView {
 public:
  std::string menuItem;

  void OnStart() override;

 protected:
  void OnItemClicked(SceneObject* item) override;
  void OnInnerItemClicked(SceneObject* touched) override;
  void OnItemPressed(SceneObject*) override {}
  void OnItemReleased(SceneObject*) override {}
  void OnInnerItemPressed(SceneObject*) override {}
  void OnInnerItemReleased(SceneObject*) override {}
};

void BuildMenuScroll(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
