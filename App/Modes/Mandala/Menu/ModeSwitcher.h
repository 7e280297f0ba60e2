#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/UI.h"

namespace App::Mandala {

// A tab for each mode; the gallery shows the pictures of one. However fast the child taps, the last tab
// counts.
class ModeSwitcher : public Component {
 public:
  static constexpr float FadeTime = 0.25f;
  Event<MandalaMode> onModeSelect;

  Required<UI::CanvasGroup> cards{*this, "cards"};
  Required<UI::ScrollRect> scroll{*this, "scroll"};
  std::vector<Ref<UI::Button>> tabs;  // by mode

  void Show(MandalaMode mode);  // at once
  void SwitchTo(MandalaMode mode);

  void OnCreated() override;

 private:
  void HandleClick(MandalaMode mode);
  void MarkTab();
  void ShowCards();
  Task<> SwitchAsync(CancellationToken token);

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  MandalaMode _shown = MandalaMode::x2;
  CancellationSource _changeViewSource;
};

ModeSwitcher& AddModeSwitcher(UI::Canvas& screen, UI::ScrollRect& scroll, SceneObject& cards);

}  // namespace App::Mandala
