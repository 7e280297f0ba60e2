#pragma once
#include "UI/UI.h"

namespace App::PageDrawing {

using namespace Engine;

// The worlds' row. It stands where the child left it, as long as the app runs.
class MenuContent : public Component {
 public:
  Required<UI::ScrollRect> _scroll{*this, "_scroll"};
  Required<UI::Grid> _parentContent{*this, "_parentContent"};

  void LoadPositionScroll();  // when the cards are there
  void SavePositionScroll() const;

  void OnCreated() override;
  void OnStart() override { CheckDeeplink(); }
  void OnDestroyed() override { SavePositionScroll(); }

 private:
  void SetSettingsContent();
  void OnScrollPositionChanged(Vec2) { _lastPosX = _scroll->content->AnchoredPosition().x; }
  static void CheckDeeplink();

  float _lastPosX = 0;
};

}  // namespace App::PageDrawing
