#pragma once
#include "Core/Log.h"
#include "Input/Handlers.h"
#include "Motion/ObjectTweens.h"
#include "UI/UI.h"
#include "Workshop/Behaviours/FrameRate.h"

// What can be put on any object.
namespace Workshop {

using namespace Engine;

// Slides its object in and out, sideways when the two places differ in x, else up and down.
class TweenMover : public Component {
 public:
  Vec2 _appearPosition, _hidePosition;  // in the world
  EaseFunction _appearEase = Ease::OutSine, _hideEase = Ease::InSine;
  float _duration = 0.5f;

  void Show() { SlideTo(_appearPosition, _appearEase); }
  void Hide() { SlideTo(_hidePosition, _hideEase); }
  void SetAppearPositionY(float y) { _appearPosition.y = y; }
  float Duration() const { return _duration; }

 private:
  void SlideTo(Vec2 to, const EaseFunction& ease);
};

// Makes its button smaller while it is pressed.
class DownUpScaler : public Component,
                     public IPointerDownHandler,
                     public IPointerUpHandler,
                     public IPointerExitHandler {
 public:
  float _time = 0.1f, _scale = 0.95f;
  bool _useOriginalScale = true;

  void OnCreated() override;
  void OnPointerDown(PointerEvent&) override;
  void OnPointerUp(PointerEvent&) override { ScaleBack(); }
  void OnPointerExit(PointerEvent&) override { ScaleBack(); }

 private:
  void ScaleBack() { ScaleTo(Object(), _originScale, _time).Ease(Ease::InSine); }
  Vec2 _originScale{1, 1};
};

// Puts other materials on its picture, of the interface or of the world, and takes them off again.
class Decolorer : public Component {
 public:
  Shared<Material> _decolorMaterial, _decolorWithDurationMaterial;

  void Decolor(bool hasDuration = false);
  void Color();
  void OnCreated() override;

 private:
  void Put(const Shared<Material>& material);
  Shared<Material> _defaultMaterial;
};

class PostponedAction : public Component {
 public:
  float _delay = 1;
  Event<> _actionResponse;

  void InvokeAction() {
    _pending = CallLater(*this, _delay, [this] { _actionResponse(); });
  }
  void ResetActionDelay() { _pending.Kill(); }  // of the last one

 private:
  Tween _pending;
};

class ClickCollider : public Component, public IPointerClickHandler {
 public:
  Event<> _clickHandler;
  void OnPointerClick(PointerEvent&) override {
    Log::Info("OnPointerClick " + std::string(50, '-'));
    _clickHandler();
  }
};

// Says which version of the app it is.
class AppBuild : public Component {
 public:
  void OnStart() override;
};

// Only for those who build the scene: nobody sees it in the app.
class DebugBehavior : public Component {
 public:
  void OnCreated() override { Object().SetActive(false); }
};

// Two quick taps on it begin the scene anew.
class FPSMeter : public Component, public IPointerClickHandler {
 public:
  void OnUpdate() override;
  void OnPointerClick(PointerEvent&) override { Restart(); }
  void Restart();

 private:
  FrameRate _frames;
  double _lastTapTime = -1;
};

void BuildBehaviours(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
