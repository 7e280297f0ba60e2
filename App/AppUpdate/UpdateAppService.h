#pragma once
#include <functional>

#include "Async/Task.h"
#include "Toolkit/Singletons/SceneSingleton.h"

namespace App::AppUpdate {

enum class UpdateStatus { None, Soft, Force };

// Asks whether this version of the app may still be used, and shows the prompt when it should be updated.
class UpdateAppService : public Engine::Tracked {
 public:
  using Token = Engine::CancellationToken;
  // Where they are not set, no update is ever asked for.
  std::function<Engine::Task<UpdateStatus>(Token)> RequestStatus;
  std::function<Engine::Task<>(UpdateStatus, Token)> ShowPrompt;  // until it is hidden again

  Engine::Task<> ValidateAppVersionAsync(Token token);
};

class UpdateAppScope : public Toolkit::SceneSingleton<UpdateAppScope> {
 public:
  AppUpdate::UpdateAppService& UpdateAppService() { return *service_; }

 private:
  std::shared_ptr<AppUpdate::UpdateAppService> service_ = Engine::MakeTracked<AppUpdate::UpdateAppService>();
};

}  // namespace App::AppUpdate
