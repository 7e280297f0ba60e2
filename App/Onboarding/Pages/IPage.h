#pragma once
#include "Async/Task.h"
#include "Core/Event.h"

namespace App::Onboarding {

using namespace Engine;

// One page of the onboarding.
class IPage : public Tracked {
 public:
  Event<> OnNextPage;  // it is done: answered or skipped

  virtual void Initialize() = 0;
  virtual Task<> EnablePageAsync(CancellationToken token) = 0;
  virtual Task<> DisablePageAsync(CancellationToken token) = 0;
};

}  // namespace App::Onboarding
