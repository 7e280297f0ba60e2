#include "App/Menus/CardsGallery/CardsViewFactory.h"

#include "Scene/Templates.h"

namespace App::Menus {

ICardView& CardsViewFactory::GetCard(const ICardData& data) {
  SceneObject& card = Templates::Current().Instantiate(_viewConfiguration.CardTemplate, *_cardsParent);
  card.SetName(data.FileName());
  return card.Get<ICardView>();
}

}  // namespace App::Menus
