#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Modes/Mandala/Content/MirrorWheel.h"
#include "App/Modes/Mandala/Game/MandalaModeSetter.h"
#include "App/PaintingScreen/Buttons/SlidingButton.h"

namespace App::Mandala {

// Shows which mirrors are in place; pressed, it brings the next ones.
class ChangeModeButton : public PaintingScreen::RightButton {
 public:
  Required<MirrorWheel> icon{*this, "icon"};
  Event<>& OnChangeModeClicked() const { return _button->clicked; }
};

class ChangeModeService : public Tracked, public IInitializable, public IStartable {
 public:
  ChangeModeService(ChangeModeButton& changeButton, MandalaModeSetter& modeSetter, ChosenMandala& chosen,
                    Analytics::AnalyticsSender& analyticsSender)
      : _changeButton(changeButton),
        _modeSetter(modeSetter),
        _chosen(chosen),
        _analyticsSender(analyticsSender) {}

  void Initialize() override;
  void Start() override;

 private:
  void ChangeMode();

  ChangeModeButton& _changeButton;
  MandalaModeSetter& _modeSetter;
  ChosenMandala& _chosen;
  Analytics::AnalyticsSender& _analyticsSender;
  MandalaMode _mode = MandalaMode::x2;
};

}  // namespace App::Mandala
