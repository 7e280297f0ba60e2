#pragma once
#include <optional>

#include "App/Menus/CardsGallery/CardData.h"
#include "App/Painting/Canvas/IGameKeyProvider.h"
#include "App/Painting/Progress/IContentService.h"

namespace App::Scratch {

using namespace Engine;

class ScratchCardData : public Menus::CardDataBase {
 public:
  explicit ScratchCardData(const std::string& picture);
  std::string AnalyticsName() const override { return "scratch_" + CardDataBase::AnalyticsName(); }
  // The sprite whose shape must be scratched free.
  std::string ProgressMask() const { return "Scratch/" + FileName() + "/progress"; }
};

// The gallery's pictures, in its order: drawings of Content/Pictures.
struct ScratchCardsConfiguration {
  std::vector<std::string> Pictures{"Unicorn",   "LongNeck", "Pizza", "RobotDog", "Cow",   "Alien", "Dragon",
                                    "ThreeHorn", "Toaster",  "Pig",   "Planet",   "Ghost", "Slime"};
};

class ScratchCardsProvider {
 public:
  explicit ScratchCardsProvider(const ScratchCardsConfiguration& configuration)
      : cards_(configuration.Pictures.begin(), configuration.Pictures.end()) {}
  const std::vector<ScratchCardData>& GetCardsData() const { return cards_; }

 private:
  std::vector<ScratchCardData> cards_;
};

// Which picture the child chose: the menu sets it, the game opens it.
class ScratchContentService : public Painting::IContentService {
 public:
  const ScratchCardData& CardData() const { return data_.value(); }
  void SetCardData(const ScratchCardData& data) { data_.emplace(data); }
  std::string FileName() const override { return CardData().FileName(); }

 private:
  std::optional<ScratchCardData> data_;
};

class ScratchContentServiceProvider : public Painting::IContentServiceProvider {
 public:
  explicit ScratchContentServiceProvider(ScratchContentService& contentService)
      : _contentService(contentService) {}
  Painting::IContentService& ContentService() override { return _contentService; }

 private:
  ScratchContentService& _contentService;
};

struct ScratchGameKeyProvider : Painting::IGameKeyProvider {
  std::string GameKey() const override { return "scratch"; }
};

}  // namespace App::Scratch
