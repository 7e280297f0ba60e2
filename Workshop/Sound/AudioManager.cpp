#include "Workshop/Sound/AudioManager.h"

#include "Core/Run.h"

namespace Workshop {
namespace {

struct Holder {
  std::shared_ptr<AudioController> controller;
};

}  // namespace

std::shared_ptr<AudioController> AudioManager::audioController() {
  return Engine::OfRun<Holder>().controller;
}

void AudioManager::OnCreated() { Engine::OfRun<Holder>().controller = std::make_shared<AudioController>(); }

}  // namespace Workshop
