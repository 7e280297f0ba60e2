#pragma once
#include <map>
#include <string>

#include "Injection/Scope.h"

namespace App::Analytics {

// One of the services outside of the app that want to hear of its great moments.
class IAnalyticsService {
 public:
  virtual ~IAnalyticsService() = default;
};

class IAnalyticsTracker {
 public:
  using Parameters = std::map<std::string, std::string>;
  virtual ~IAnalyticsTracker() = default;
};

class IGameplayAnalyticsTracker : public virtual IAnalyticsTracker {
 public:
  virtual void SendGameCompleted(const Parameters& parameters = {}) = 0;
};

class IApplicationAnalyticsTracker : public virtual IAnalyticsTracker {
 public:
  virtual void SendOnboardingCompleted(const Parameters& parameters = {}) = 0;
};

// Tells all services that track the same.
class CommonAnalyticsTracker : public IApplicationAnalyticsTracker, public IGameplayAnalyticsTracker {
 public:
  explicit CommonAnalyticsTracker(Engine::All<IAnalyticsService> services) : _services(std::move(services)) {}
  void SendOnboardingCompleted(const Parameters& parameters) override;
  void SendGameCompleted(const Parameters& parameters) override;

 private:
  Engine::All<IAnalyticsService> _services;
};

}  // namespace App::Analytics
