#pragma once
#include "Scene/Component.h"

namespace Workshop {

// Through all languages of the app: F for the next one, D for the one before.
class LocalizationChecker : public Engine::Component {
 public:
  void Step(int by);
  void OnUpdate() override;

 private:
  int _currentCodeIndex = 0;
  bool _isFirstCall = true;  // that one begins with the first language, whatever its direction
};

}  // namespace Workshop
