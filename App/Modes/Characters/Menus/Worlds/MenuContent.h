#pragma once
#include "App/OtherApps/ShelfButton.h"
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// The worlds' row. It stands where the child left it, as long as the app runs. At its end the button for the
// maker's other apps slides away.
class MenuContent : public Component {
 public:
  Required<UI::ScrollRect> scroll{*this, "scroll"};
  Required<UI::Grid> parentContent{*this, "parentContent"};
  Required<OtherApps::ShelfButton> shelf{*this, "shelf"};

  void LoadPositionScroll();  // when the cards are there
  void SavePositionScroll() const;

  void OnCreated() override;
  void OnStart() override { CheckDeeplink(); }
  void OnDestroyed() override { SavePositionScroll(); }

 private:
  void SetSettingsContent();
  void OnScrollPositionChanged(Vec2 position);
  static void CheckDeeplink();

  float _lastPosX = 0;
  bool _isMoreAppsHide = false;
};

}  // namespace App::Characters
