#include "App/Menus/CardsGallery/CardsViewFactory.h"

#include "Scene/Templates.h"

namespace App::Menus {

GalleryCardView& CardsViewFactory::GetCard(const ICardData& data) {
  SceneObject& card = Templates::Current().Instantiate(_viewConfiguration.cardTemplate, *_cardsParent);
  card.SetName(data.FileName());
  return card.Get<GalleryCardView>();
}

}  // namespace App::Menus
