#pragma once

namespace App::Analytics {

// Hears when a child has completed a game.
class IGameplayAnalyticsTracker {
 public:
  virtual ~IGameplayAnalyticsTracker() = default;
  virtual void SendGameCompleted() = 0;
};

}  // namespace App::Analytics
