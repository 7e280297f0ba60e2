#pragma once
#include <memory>

#include "App/Modes/StarsDrawing/Content/StarsInitData.h"
#include "Async/Task.h"

namespace App::StarsDrawing {

class ICardDataProvider {
 public:
  virtual ~ICardDataProvider() = default;
  // Never none: a character that can't be had is a failure.
  virtual Task<std::shared_ptr<StarsInitData>> GetInitDataAsync(CancellationToken token) = 0;
};

}  // namespace App::StarsDrawing
