/*
 * A caller asks TryGetCardData for a world and a character, and names one that it couldn't use to
 * Avoid before it asks again. The base class holds the random choice and what it depends on: the
 * shown characters, the avoided ones and the source of chance. The derived classes just decide
 * which worlds and which condition go into SelectCharacter. An empty result means that there is
 * nobody to offer.
 */
#pragma once
#include <functional>
#include <optional>

#include "App/ContentDelivery/WorldDataService.h"
#include "App/Modes/Characters/Content/ChosenCharacter.h"
#include "App/Modes/Characters/Content/TracingProgress.h"
#include "App/Modes/Characters/Recommendations/ShownRecommendations.h"
#include "Core/Random.h"

namespace App::Characters {

// Holds the world and character by value, so it stays valid when a provider drops the world from
// its list.
struct RecommendedCardData {
  ContentDelivery::World world;
  ContentDelivery::Character character;
};

// Chooses a character at random: if possible one that was never begun, and none that the child has played
// (ShownRecommendationsStorage). When no other is left, these may be chosen again.
class RecommendationProvider {
 public:
  virtual ~RecommendationProvider() = default;
  // Choosing doesn't mark a character as shown, so a later call may give the same one again unless
  // something else rules it out.
  virtual std::optional<RecommendedCardData> TryGetCardData() = 0;
  // Avoided characters stay out for as long as the provider lives, also when the shown ones are
  // cleared.
  void Avoid(const ContentDelivery::Character& character) { _avoided.push_back(character); }

 protected:
  using Worlds = std::vector<ContentDelivery::World>;
  using Condition = std::function<bool(const ContentDelivery::Character&)>;

  RecommendationProvider(const TracingProgress& progress, const ChosenCharacter& chosen)
      : _tracingProgress(progress), _chosenCharacter(chosen) {}
  // An empty condition lets everyone through: MayOffer tests it before it calls it.
  std::optional<RecommendedCardData> SelectCharacter(const Worlds& worlds, const Condition& condition = {});

  // Both are kept as references, so they have to outlive the provider.
  const TracingProgress& _tracingProgress;
  const ChosenCharacter& _chosenCharacter;

 private:
  struct Choices {
    std::vector<RecommendedCardData> fresh, begun;  // one a world
  };
  std::optional<RecommendedCardData> SelectOnce(const Worlds& worlds, const Condition& condition);
  void AddChoice(Choices& choices, const ContentDelivery::World& world, const Condition& condition);
  bool IsBegun(const ContentDelivery::World& world, const ContentDelivery::Character& character) const;
  template <class T>
  std::optional<T> Any(const std::vector<T>& list) {
    // An empty list is caught first because it has no valid index. With 3 entries Range(0, 3) has
    // to yield 0, 1 or 2.
    return list.empty() ? std::nullopt : std::optional(list[std::size_t(_random.Range(0, int(list.size())))]);
  }

  bool MayOffer(const ContentDelivery::Character& character, const Condition& condition) const;

  // Read once, when the provider is made: what another storage saves later isn't seen here. Each
  // provider has its own, so clearing one leaves the other's as it was.
  ShownRecommendationsStorage _shownCharacters;
  std::vector<ContentDelivery::Character> _avoided;
  Engine::Random _random = Engine::OfRun<Engine::Random>().Another();
};

// Offers another character of the same world.
class CurrentWorldCardProvider : public RecommendationProvider {
 public:
  CurrentWorldCardProvider(const TracingProgress& progress, const ChosenCharacter& chosen,
                           const ContentDelivery::WorldDataService& worlds)
      : RecommendationProvider(progress, chosen), _worldDataService(worlds) {}
  std::optional<RecommendedCardData> TryGetCardData() override;

 private:
  const ContentDelivery::WorldDataService& _worldDataService;
};

// Offers characters of other worlds, each time of a different one.
class OtherWorldCardProvider : public RecommendationProvider, public Engine::IInitializable {
 public:
  OtherWorldCardProvider(const TracingProgress& progress, const ChosenCharacter& chosen,
                         const ContentDelivery::WorldDataService& worlds)
      : RecommendationProvider(progress, chosen), _worldDataService(worlds) {}
  void Initialize() override;
  std::optional<RecommendedCardData> TryGetCardData() override;

 private:
  const ContentDelivery::WorldDataService& _worldDataService;
  // Empty until Initialize has run; before that there is nothing to choose from.
  Worlds _otherWorlds;
};

}  // namespace App::Characters
