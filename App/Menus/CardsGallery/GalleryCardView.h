#pragma once
#include "App/Game/GameMode.h"
#include "App/Menus/CardsGallery/CardView.h"
#include "App/Menus/DrawnImagesService.h"
#include "UI/Button.h"

namespace App::Menus {

// Shows the child's own drawing in place of the picture's icon as soon as there is one. Modes may replace how
// the icon is loaded.
class GalleryCardView : public Component, public ICardView {
 public:
  Required<UI::Button> _button{*this, "_button"};
  Required<UI::Image> _defaultIconImage{*this, "_defaultIconImage"};
  Required<UI::Image> _loadedIconImage{*this, "_loadedIconImage"};  // inactive at first
  Required<UI::RectTransform> _rect{*this, "_rect"};

  UI::RectTransform& Rect() const override { return *_rect; }
  const ICardData& Data() const override { return *_data; }
  void Init(const ICardData& data, std::shared_ptr<IIconShowStrategy> iconShowStrategy) override;

  // What fits a frame of a saved icon, which is square with the page in its middle.
  static Shared<Sprite> PageFor(Vec2 frame, const Shared<Sprite>& icon);

 protected:
  virtual Path IconPath(const ICardData& data) const;  // of the drawing
  virtual void LoadIcon(const ICardData& data);
  virtual Task<> LoadIconAsync(Path path, CancellationToken token);

  Needs<Game::GameMode> _mode{*this};
  Needs<DrawnImagesService> _drawnImagesService{*this};

 private:
  void Select() { OnSelectCard(*this); }

  const ICardData* _data = nullptr;
  std::shared_ptr<IIconShowStrategy> _iconShowStrategy;
};

}  // namespace App::Menus
