#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/IconShowStrategies.h"
#include "Core/Event.h"
#include "UI/RectTransform.h"

namespace App::Menus {

// One card on the screen.
class ICardView {
 public:
  virtual ~ICardView() = default;

  Event<ICardView&> OnSelectCard;

  virtual UI::RectTransform& Rect() const = 0;
  virtual const ICardData& Data() const = 0;
  // Once. The data must outlive the card.
  virtual void Init(const ICardData& data, std::shared_ptr<IIconShowStrategy> iconShowStrategy) = 0;
};

}  // namespace App::Menus
