#pragma once
#include "App/Menus/CardsGallery/CardData.h"

namespace App::ThenColor {

using namespace Engine;

// The picture that the child chose in the mode's menu.
class IChosenPicture {
 public:
  virtual ~IChosenPicture() = default;
  virtual const Menus::CardDataBase& Card() const = 0;
};

// Of a mode's own Menus::ChosenCard.
template <class ContentService>
class ChosenPicture : public IChosenPicture {
 public:
  explicit ChosenPicture(const ContentService& content) : _content(content) {}
  const Menus::CardDataBase& Card() const override { return _content.Data(); }

 private:
  const ContentService& _content;
};

}  // namespace App::ThenColor
