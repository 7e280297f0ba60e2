#pragma once
#include "Toolkit/MenuScroll/MenuScrollview.h"

namespace Toolkit {

// Seven copies of a template, to try it out.
class TestScroll : public MenuScrollview {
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

}  // namespace Toolkit
