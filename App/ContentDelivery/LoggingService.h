#pragma once
#include <string>

namespace App::ContentDelivery {

// What the content services tell those who develop the app.
class ILoggingService {
 public:
  virtual ~ILoggingService() = default;
  virtual void Log(const std::string& message) = 0;
  virtual void LogError(const std::string& message) = 0;
  virtual void LogWarning(const std::string& message) = 0;
};

class DefaultLoggingService : public ILoggingService {
 public:
  void Log(const std::string& message) override;
  void LogError(const std::string& message) override;
  void LogWarning(const std::string& message) override;
};

class MockLoggingService : public ILoggingService {
 public:
  void Log(const std::string& /*message*/) override {}
  void LogError(const std::string& /*message*/) override {}
  void LogWarning(const std::string& /*message*/) override {}
};

}  // namespace App::ContentDelivery
