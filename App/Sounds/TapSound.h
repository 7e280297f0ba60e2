#pragma once
#include "App/Sounds/CommonSounds.h"
#include "UI/Button.h"

namespace App::Sounds {

// On a button whose tap is a choice.
class TapSound : public Component {
 public:
  void OnCreated() override { Object().Get<UI::Button>().OnClick(*this, &TapSound::Play); }

 private:
  void Play() { _commonSounds->PlaySound_ChooseTap(); }

  Engine::Needs<CommonSounds> _commonSounds{*this};
};

}  // namespace App::Sounds
