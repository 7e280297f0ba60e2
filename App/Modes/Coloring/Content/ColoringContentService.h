#pragma once
#include <optional>

#include "App/Modes/Coloring/Content/ColoringCards.h"
#include "App/Painting/Canvas/IGameKeyProvider.h"
#include "App/Painting/Progress/IContentService.h"

namespace App::Coloring {

// Which picture the child chose: the menu sets it, the game opens it.
class ColoringContentService : public Painting::IContentService {
 public:
  const ColoringCardData& Data() const { return data_.value(); }
  void SetCardData(const ColoringCardData& data) { data_.emplace(data); }
  std::string FileName() const override { return Data().FileName(); }

 private:
  std::optional<ColoringCardData> data_;
};

class ColoringContentServiceProvider : public Painting::IContentServiceProvider {
 public:
  explicit ColoringContentServiceProvider(ColoringContentService& contentService)
      : _contentService(contentService) {}
  Painting::IContentService& ContentService() override { return _contentService; }

 private:
  ColoringContentService& _contentService;
};

struct ColoringGameKeyProvider : Painting::IGameKeyProvider {
  std::string GameKey() const override { return "coloring"; }
};

}  // namespace App::Coloring
