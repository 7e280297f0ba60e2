#pragma once
#include "Core/Event.h"
#include "Scene/Component.h"

namespace Workshop {

// Tells when its rectangle got another size, at most twice a second; changes in between are dropped.
class DimensionsChangeChecker : public Engine::Component {
 public:
  Engine::Event<> onDimensionsChange;

  void OnCreated() override;

 private:
  void CheckTime();
  double _lastCalculation = 0;
};

}  // namespace Workshop
