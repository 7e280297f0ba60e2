#pragma once
#include "App/ForParents/Layout/ParentsStyle.h"
#include "App/ForParents/Widgets/StateButton.h"

namespace App::ForParents {

// A page's entry in the menu. On a tablet held sideways its name is small and below the icon, else beside it.
class MenuItemAdjuster : public Component {
 public:
  Required<StateButton> button{*this, "button"};
  Required<UI::Image> icon{*this, "icon"}, pointer{*this, "pointer"};
  Required<UI::Label> name{*this, "name"};
  Ref<SceneObject> page;

  void Activate();
  void ResetItem();
  void Arrange(bool isNarrow);
};

MenuItemAdjuster& AddMenuItem(UI::Parent items, const std::string& name, const std::string& term,
                              const std::string& icon);

}  // namespace App::ForParents
