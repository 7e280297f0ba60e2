#pragma once
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardView.h"

namespace App::PageDrawing {

// What a world's gallery is made of.
class WorldGallerySceneData : public Component {
 public:
  static constexpr Vec2 CardSize{520, 410};

  Required<UI::ScrollRect> Scroll{*this, "Scroll"};
  Required<UI::Grid> Grid{*this, "Grid"};
  Required<UI::Image> BackgroundImage{*this, "BackgroundImage"};
  Required<UI::Label> Title{*this, "Title"};
  Required<UI::Image> TitleTag{*this, "TitleTag"};
  Required<UI::Button> HomeButton{*this, "HomeButton"};

  void ShowNameOf(const ContentDelivery::World& world);
  void ArrangeCards(std::size_t count);  // few in the middle, many in two rows

 private:
  void FitScreen(std::size_t count);
};

}  // namespace App::PageDrawing
