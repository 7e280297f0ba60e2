#include "App/ForParents/Widgets/ClickSound.h"

#include "Audio/SoundEvent.h"
#include "Motion/ObjectTweens.h"
#include "UI/Button.h"

namespace App::ForParents {
namespace {

constexpr float ClickSeconds = 0.4f;

}  // namespace

void ClickSound::OnStart() {
  if (auto* button = Object().GetComponent<Engine::UI::Button>())
    button->OnClick(*this, [this] { PlayClickSound(); });
}

void ClickSound::PlayClickSound(Callback onFinish) {
  if (_clickCallback) return;
  _clickCallback = std::move(onFinish);
  if (!std::exchange(_isPlaying, true)) Engine::SoundEvent(uiSounds.soundClick).Play();
  Engine::CallLater(*this, ClickSeconds, [this] { End(); });
}

void ClickSound::End() {
  _isPlaying = false;
  if (const Callback callback = std::exchange(_clickCallback, nullptr)) callback();
}

}  // namespace App::ForParents
