#include "App/Modes/FreeDrawing/Content/FreeDrawingCards.h"

#include <algorithm>

#include "Storage/Json.h"
#include "UI/Image.h"

namespace App::FreeDrawing {
namespace {

struct SavedCard {
  std::string Name;
  void Describe(auto& member) { member("Name", Name); }
};

struct SaveData {
  int CardIndex = 0;  // sheets ever begun
  std::vector<SavedCard> Cards;
  void Describe(auto& member) { member("CardIndex", CardIndex), member("Cards", Cards); }
};

}  // namespace

FreeDrawingCardData::FreeDrawingCardData(const std::string& name)
    : CardDataBase(name, UI::SpriteNamed("UI/White"), {}) {}

std::vector<FreeDrawingCardData> FreeDrawingCardsDataProvider::GetCardsData() const {
  std::vector<FreeDrawingCardData> cards;
  for (const SavedCard& card : FromJson<SaveData>(saved_.Value()).Cards) cards.emplace_back(card.Name);
  return cards;
}

FreeDrawingCardData FreeDrawingCardsDataProvider::RegistryCard() {
  auto data = FromJson<SaveData>(saved_.Value());
  data.Cards.push_back({"image_" + std::to_string(++data.CardIndex)});
  saved_.Value(ToJson(data));
  return FreeDrawingCardData(data.Cards.back().Name);
}

void FreeDrawingCardsDataProvider::ClearCard(const std::string& name) {
  auto data = FromJson<SaveData>(saved_.Value());
  std::erase_if(data.Cards, [&](const SavedCard& card) { return card.Name == name; });
  saved_.Value(ToJson(data));
}

}  // namespace App::FreeDrawing
