#pragma once
#include "Toolkit/Sound/AudioController.h"

namespace Toolkit {

// Brings the run's sound controller to life.
class AudioManager : public Engine::Component {
 public:
  // None before the first manager was created.
  static std::shared_ptr<AudioController> audioController();

  void OnCreated() override;
};

}  // namespace Toolkit
