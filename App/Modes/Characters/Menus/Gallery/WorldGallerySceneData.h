#pragma once
#include "App/Modes/Characters/Menus/Cards/CharacterCardView.h"

namespace App::Characters {

// What a world's gallery is made of.
class WorldGallerySceneData : public Component {
 public:
  static constexpr Vec2 CardSize{520, 410};

  Required<UI::ScrollRect> scroll{*this, "scroll"};
  Required<UI::Grid> grid{*this, "grid"};
  Required<UI::Image> backgroundImage{*this, "backgroundImage"};
  Required<UI::Label> title{*this, "title"};
  Required<UI::Image> titleTag{*this, "titleTag"};
  Required<UI::Button> homeButton{*this, "homeButton"};

  void ShowNameOf(const ContentDelivery::World& world);
  void ArrangeCards(std::size_t count);  // few in the middle, many in two rows

 private:
  void FitScreen(std::size_t count);
};

}  // namespace App::Characters
