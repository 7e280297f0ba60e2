#include "App/Menus/CardsGallery/CardData.h"

namespace App::Menus {

std::string CardDataBase::AnalyticsName() const {
  const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
  std::string name;
  char previous = 0;
  for (const char c : FileName()) {
    if (isDigit(c) && !isDigit(previous)) name += '_';
    name += previous = c;
  }
  return name;
}

}  // namespace App::Menus
