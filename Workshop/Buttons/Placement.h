#pragma once
#include "App/PaintingScreen/Buttons/ButtonAnimation.h"

namespace Workshop {

using namespace Engine;

class SaveButton : public App::PaintingScreen::RightButton {};

// Places its rectangle by the shape of the screen.
class ButtonPositions : public Component {
 public:
  Vec2 _posPhone, _posLongPhone, _posIPad;
  void OnStart() override;
};

// Lines up what blocks touches beside the picture with the side buttons, after the layout has settled.
class SideBlockersPositionSetter : public Component {
 public:
  Required<UI::RectTransform> _rectTransform{*this, "_rectTransform"};
  bool _positionSign = false;  // true: on the left

  Vec2 targetButtonPosition() const;
  void OnStart() override { PlaceAsync(Lifetime()).Forget(); }

 private:
  Task<> PlaceAsync(CancellationToken token);
};

// A button that goes as a whole, with all that belongs to it.
class ResizableButtonView : public Component {
 public:
  Event<> Clicked;
  Required<UI::RectTransform> _container{*this, "_container"};
  Required<UI::Button> _button{*this, "_button"};

  void SetActive(bool state) { _container->Object().SetActive(state); }
  void OnCreated() override { _button->OnClick(*this, &ResizableButtonView::HandleClick); }

 private:
  void HandleClick() { Clicked(); }
};

}  // namespace Workshop
