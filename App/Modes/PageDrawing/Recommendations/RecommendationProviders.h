/*
 * Declares the two sources of recommended characters and the choice they share. A caller may name
 * levels to Avoid and then asks TryGetCardData, which each provider answers by giving its own
 * worlds to SelectLevel. What was shown or avoided is kept in each provider by itself, and the
 * services are only referred to, so they have to live longer.
 */
#pragma once
#include <functional>
#include <optional>

#include "App/ContentDelivery/WorldDataService.h"
#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Modes/PageDrawing/Recommendations/ShownRecommendations.h"
#include "Core/Random.h"

namespace App::PageDrawing {

// The level goes with its world, because progress is looked up by both names.
struct RecommendedCardData {
  ContentDelivery::World World;
  ContentDelivery::Level Level;
};

// Chooses characters at random: one that was never begun if there is any, none that was offered before. When
// all were, it begins anew.
class RecommendationProvider {
 public:
  virtual ~RecommendationProvider() = default;
  virtual std::optional<RecommendedCardData> TryGetCardData() = 0;
  // Holds for good: starting anew forgets the shown levels, not these.
  void Avoid(const ContentDelivery::Level& level) { _avoided.push_back(level); }

 protected:
  using Worlds = std::vector<ContentDelivery::World>;
  using Condition = std::function<bool(const ContentDelivery::Level&)>;

  RecommendationProvider(const DrawingProgressService& progress, const DrawingContentService& content)
      : _drawingProgressService(progress), _drawingContentService(content) {}
  // Without a condition every level passes that test. Empty when even a fresh start finds nothing.
  std::optional<RecommendedCardData> SelectLevel(const Worlds& worlds, const Condition& condition = {});

  const DrawingProgressService& _drawingProgressService;
  const DrawingContentService& _drawingContentService;

 private:
  struct Choices {
    // Begun ones are drawn from only when no world has a fresh one.
    std::vector<RecommendedCardData> fresh, begun;  // one a world
  };
  // One try, without forgetting what was shown.
  std::optional<RecommendedCardData> SelectOnce(const Worlds& worlds, const Condition& condition);
  void AddChoice(Choices& choices, const ContentDelivery::World& world, const Condition& condition);
  bool IsBegun(const ContentDelivery::World& world, const ContentDelivery::Level& level) const;
  template <class T>
  std::optional<T> Any(const std::vector<T>& list) {
    // The upper end mustn't come up itself: three entries have the indexes 0 to 2.
    return list.empty() ? std::nullopt : std::optional(list[std::size_t(_random.Range(0, int(list.size())))]);
  }

  // Three tests: not avoided, not shown yet, and accepted by the condition if there is one.
  bool MayOffer(const ContentDelivery::Level& level, const Condition& condition) const;

  ShownRecommendationsStorage _showedLevelsStorage;
  std::vector<ContentDelivery::Level> _avoided;
  Engine::Random _random;
};

// Another one of the same world.
class CurrentWorldCardProvider : public RecommendationProvider {
 public:
  CurrentWorldCardProvider(const DrawingProgressService& progress, const DrawingContentService& content,
                           const ContentDelivery::WorldDataService& worlds)
      : RecommendationProvider(progress, content), _worldDataService(worlds) {}
  std::optional<RecommendedCardData> TryGetCardData() override;

 private:
  // Read anew for each card, so it follows the cached worlds.
  const ContentDelivery::WorldDataService& _worldDataService;
};

// Each time one of another world.
class OtherWorldCardProvider : public RecommendationProvider, public Engine::IInitializable {
 public:
  OtherWorldCardProvider(const DrawingProgressService& progress, const DrawingContentService& content,
                         const ContentDelivery::WorldDataService& worlds)
      : RecommendationProvider(progress, content), _worldDataService(worlds) {}
  void Initialize() override;
  std::optional<RecommendedCardData> TryGetCardData() override;

 private:
  const ContentDelivery::WorldDataService& _worldDataService;
  // Filled by Initialize without the current world, and one shorter after each card. Later changes
  // to the cached worlds don't reach it.
  Worlds _otherWorlds;
};

}  // namespace App::PageDrawing
