#pragma once
#include <cstdint>
#include <string>

#include "Async/Task.h"
#include "Core/Ref.h"
#include "Scene/Component.h"

namespace App::Menus {

// Gathers points until parents are asked to rate the app, at most once in three days. How they are asked is
// up to the store.
class RateUs : public Engine::Component {
 public:
  static constexpr int SecondsBetweenPrompts = 3 * 86400;

  static Engine::Ref<RateUs>& instance();  // none until the first one has started

  int GetScore() const;
  void SetScore(int score);
  void IncrementScore(int increment);
  bool WasAsked() const;
  void SetAsked(bool asked);

  void ShowIfNeeded(int firstScore, int repeatedScore);
  // `isForScore`: the score has called for it. Otherwise the question may come a moment later.
  void ShowRateUsPopup(bool isForScore);

  void OnStart() override;

 private:
  void Ask(bool isForScore);
  static void ReviewInApp();
  Engine::Task<> ShowAlert(bool isForScore);
};

// The words of the alert, in the language of the moment.
struct RateUsLocalization {
  static std::string GetDefaultLanguageRateUsTitle();
  static std::string GetDefaultLanguageRateUsDescription();
  static std::string GetDefaultLanguageRateUsNow();
  static std::string GetDefaultLanguageRateUsLater();
};

}  // namespace App::Menus
