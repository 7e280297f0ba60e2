#pragma once
#include <optional>

#include "App/Painting/Progress/IChosenPicture.h"

namespace App::Menus {

// Which picture the child chose: a mode's menu sets it, its game opens it.
template <class CardData>
class ChosenCard : public Painting::IChosenPicture {
 public:
  const CardData& Data() const { return _data.value(); }
  void SetCardData(const CardData& data) { _data.emplace(data); }
  std::string FileName() const override { return Data().FileName(); }
  std::string AnalyticsName() const override { return Data().AnalyticsName(); }

 private:
  std::optional<CardData> _data;
};

}  // namespace App::Menus
