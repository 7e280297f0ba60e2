#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "Injection/Roles.h"

namespace App::Menus {

struct GalleryViewConfiguration {
  std::string cardTemplate;  // its root has a GalleryCardView
};

class ICardsParentProvider {
 public:
  virtual ~ICardsParentProvider() = default;
  virtual SceneObject& CardsParent() const = 0;
};

// Makes a menu's cards. Whoever asks for one calls its Init.
class CardsViewFactory : public IInitializable {
 public:
  CardsViewFactory(GalleryViewConfiguration& viewConfiguration, ICardsParentProvider& cardsParentProvider)
      : _viewConfiguration(viewConfiguration), _cardsParentProvider(cardsParentProvider) {}

  void Initialize() override { _cardsParent = _cardsParentProvider.CardsParent(); }
  GalleryCardView& GetCard(const ICardData& data);

 private:
  GalleryViewConfiguration& _viewConfiguration;
  ICardsParentProvider& _cardsParentProvider;
  Ref<SceneObject> _cardsParent;
};

}  // namespace App::Menus
