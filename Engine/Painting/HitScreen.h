#pragma once
#include <vector>

#include "Input/Touch.h"
#include "Painting/Hits.h"
#include "Scene/Component.h"

namespace Engine {

enum class HitFrequency { OnPress, WhenMoved, EveryFrame, EveryInterval };

// How the hits of one finger become lines.
struct HitConnector {
  bool connectHits = true;
  bool clipConnected = true;  // tells receivers that a line goes on from the last one
  int hitLimit = 100;         // for EveryInterval: the most hits between two known places of the finger
};

// Makes hits for the painters on its object, where the mouse or the finger that PaintingInput names touches
// the screen. A finger that came down on the interface never paints.
class HitScreen : public Component {
 public:
  HitFrequency frequency = HitFrequency::WhenMoved;
  float interval = 30;  // pixels
  HitConnector connector;

  Event<> fingerDown;
  Event<> fingerUp;

  void OnEnabled() override;
  void OnUpdate() override;
  void OnDisabled() override;

 private:
  static constexpr int SeedsOfStroke = 10007;  // each stamp of a stroke uses the next seed
  struct Stroke {
    int finger = 0;
    bool isIgnored = false;
    bool isSeen = false;
    Vec2 last;  // place of its last hit, in pixels
    int seed = 0;
    Vec2 way;      // of its last line
    Vec2 heading;  // at the end of that line
  };
  void ReadFingers();
  void Follow(const Touch& touch);
  void Begin(const Touch& touch);
  void MoveAlong(Stroke& stroke, const Touch& touch);
  void Move(Stroke& stroke, Vec2 position);
  void HitEveryInterval(Stroke& stroke, Vec2 position);
  void HitPoint(Stroke& stroke, Vec2 position);
  void BendTo(Stroke& stroke, Vec2 position);
  void HitTo(Stroke& stroke, Vec2 position);
  void End(Stroke& stroke);
  void Interrupt();

  std::vector<Touch> touches_;
  std::vector<Stroke> strokes_;
  int seed_ = 0;
};

}  // namespace Engine
