#pragma once
#include "App/Modes/DotToDot/Game/DotToDotAnimationConfig.h"
#include "App/Modes/DotToDot/Game/DotToDotAudioConfiguration.h"
#include "App/Modes/DotToDot/Game/Picture/ElasticDot.h"
#include "Graphics/ParticleSystem.h"
#include "Graphics/Screen.h"
#include "Graphics/SpriteRenderer.h"
#include "Motion/Tween.h"
#include "Physics/Collider.h"
#include "Text/TextRenderer.h"

namespace App::DotToDot {

struct DotStateColor {
  Color bgColor, shadowColor, frameColor, textColor, glareColor;
  DotStateColor WithAlpha(float alpha) const;  // times their own
};
DotStateColor Lerp(const DotStateColor& a, const DotStateColor& b, float t);

// A numbered dot, like a sweet.
class DotPoint : public Component {
 public:
  enum class State {
    Inactive,     // its lines are drawn
    ActiveStart,  // the finger pulls the line from here
    ActiveEnd,    // to here
    Waiting,      // its turn will come
  };

  static constexpr float Radius = 0.6f;  // units, at a scale of 1

  Required<SpriteRenderer> bgImage{*this, "bgImage"}, shadowImage{*this, "shadowImage"};
  Required<SpriteRenderer> glareImage{*this, "glareImage"}, ring{*this, "ring"};
  Required<ElasticDot> elasticDot{*this, "elasticDot"};
  Required<TextRenderer> text{*this, "text"};
  Required<ParticleSystem> particleSystem{*this, "particleSystem"}, bangParticle{*this, "bangParticle"};
  Required<SceneObject> body{*this, "body"};
  Required<CircleCollider> collider{*this, "collider"};  // where fingers find it

  int Id() const { return _id; }
  void SetId(int id);
  bool IsActiveDot() const { return _state == State::ActiveStart || _state == State::ActiveEnd; }
  Vec2 Center() const { return Place().Position().XY(); }
  float SeenRadius() const { return Radius * _defaultScale; }

  Task<> SetState(State state);
  void Hide();  // until its next state
  void PlayPressAnimation();
  void PlayConnectAnimation();
  // With the end of the picture's first part: it bursts and is gone.
  Task<> PlayBangAnimation(CancellationToken token);

  void StartTargetPulse();
  void StopTargetPulse();
  // The ring around it lights up some times.
  void ShowHint();
  void HideHint();

  void OnCreated() override { Screen::Current().changed.Add(*this, &DotPoint::FitScreen); }

 private:
  struct Look;
  static const Look& LookOf(State state);
  float Enlargement() const;
  void FitScreen();
  void Show(const DotStateColor& colors);

  const DotToDotAnimationConfig& _config = OfRun<DotToDotAnimationConfig>();
  DotToDotAudioConfiguration& _sounds = OfRun<DotToDotAudioConfiguration>();
  int _id = 0;
  State _state = State::Inactive;
  DotStateColor _colors;
  Tween _transition, _press, _pulse, _hint;
  float _defaultScale = 1;
};

// Hidden, at that place below the parent.
DotPoint& AddDot(SceneObject& parent, int id, Vec2 place);

}  // namespace App::DotToDot
