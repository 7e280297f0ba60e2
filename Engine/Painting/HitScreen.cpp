#include "Painting/HitScreen.h"

#include <algorithm>

#include "Graphics/Camera.h"
#include "Input/Input.h"
#include "Input/OverLayers.h"
#include "Input/PointerEvent.h"
#include "Painting/PaintingState.h"
#include "Scene/Layers.h"
#include "Scene/SceneObject.h"

namespace Engine {
namespace {

constexpr unsigned Interface = Layer::MaskOf(Layer::UI) | Layer::MaskOf(Layer::IgnoreRaycast);

constexpr float PixelsOfPiece = 8;  // of a bend

// A place on the smooth way from one place and direction to another; t goes from 0 to 1.
Vec2 OnBend(Vec2 from, Vec2 leaving, Vec2 to, Vec2 arriving, float t) {
  const float left = 1 - t;
  return from * (left * left * (1 + 2 * t)) + leaving * (left * left * t) + to * (t * t * (3 - 2 * t)) -
         arriving * (t * t * left);
}

template <class Receiver, class Hit>
void Send(const SceneObject& object, void (Receiver::*method)(const Hit&), const Hit& hit) {
  for (const auto& component : object.Components())
    if (auto* receiver = dynamic_cast<Receiver*>(component.get()); receiver && component->IsActive())
      (receiver->*method)(hit);
}

}  // namespace

void HitScreen::OnEnabled() {
  strokes_.clear();
  PaintingInput::Current().inputInterrupted.Add(*this, &HitScreen::Interrupt);
}

void HitScreen::OnDisabled() {
  PaintingInput::Current().inputInterrupted.Remove(*this, &HitScreen::Interrupt);
  Interrupt();
}

// The fingers stay down, but paint no more.
void HitScreen::Interrupt() {
  for (Stroke& stroke : strokes_) End(stroke);
}

void HitScreen::OnUpdate() {
  ReadFingers();
  for (Stroke& stroke : strokes_) stroke.isSeen = false;
  for (const Touch& touch : touches_) Follow(touch);
  for (Stroke& stroke : strokes_)
    if (!stroke.isSeen) End(stroke);
  std::erase_if(strokes_, [](const Stroke& stroke) { return !stroke.isSeen; });
}

// The mouse is added only where it reports as a mouse. Else it is a finger, and among the touches already.
void HitScreen::ReadFingers() {
  const Input& input = Input::Current();
  touches_.clear();
  for (const Touch& touch : input.Touches())
    if (PaintingInput::Current().MayPaint(touch.fingerId)) touches_.push_back(touch);
  if (!input.HasMouse()) return;
  const MouseState::Button& button = input.Mouse()[MouseButton::Left];
  const TouchPhase phase = button.wasPressed ? TouchPhase::Began : TouchPhase::Moved;
  if (button.wasPressed || button.isDown)
    touches_.push_back({PointerEvent::MouseId, phase, input.Mouse().position, {}});
}

void HitScreen::Follow(const Touch& touch) {
  auto stroke = std::ranges::find(strokes_, touch.fingerId, &Stroke::finger);
  if (stroke == strokes_.end()) {
    if (touch.IsOver()) return;
    return Begin(touch);
  }
  if (touch.phase != TouchPhase::Canceled && !stroke->isIgnored) MoveAlong(*stroke, touch);
  stroke->isSeen = !touch.IsOver();
}

// Places that lie close together would only make more work.
void HitScreen::MoveAlong(Stroke& stroke, const Touch& touch) {
  for (const Vec2 place : touch.way)
    if (Distance(place, stroke.last) > PixelsOfPiece && Distance(place, touch.position) > PixelsOfPiece)
      Move(stroke, place);
  Move(stroke, touch.position);
}

// A newer finger takes the place of the one before. A finger that was down earlier, for example before this
// tool was taken, doesn't paint.
void HitScreen::Begin(const Touch& touch) {
  const bool isIgnored = touch.phase != TouchPhase::Began || IsOverLayers(touch.position, Interface);
  const auto before = std::ranges::find(strokes_, false, &Stroke::isIgnored);
  if (!isIgnored && before != strokes_.end()) End(*before);
  strokes_.push_back({touch.fingerId, isIgnored, true, touch.position, seed_ += SeedsOfStroke});
  if (isIgnored) return;
  PaintingState::Current().NeedStep();
  fingerDown();
  if (!strokes_.back().isIgnored) HitPoint(strokes_.back(), touch.position);
}

void HitScreen::Move(Stroke& stroke, Vec2 position) {
  switch (frequency) {
    case HitFrequency::OnPress:
      return;
    case HitFrequency::WhenMoved:
      return position == stroke.last ? void() : BendTo(stroke, position);
    case HitFrequency::EveryFrame:
      return BendTo(stroke, position);
    case HitFrequency::EveryInterval:
      return HitEveryInterval(stroke, position);
  }
}

void HitScreen::HitEveryInterval(Stroke& stroke, Vec2 position) {
  const float step = std::max(interval, 1.0f);
  const int count = int(Distance(stroke.last, position) / step);
  const int hits = std::min(count, std::max(connector.hitLimit, 1));
  const Vec2 start = stroke.last, end = start + (position - start).Normalized() * (step * float(count));
  for (int i = 1; i <= hits; ++i) HitTo(stroke, Lerp(start, end, float(i) / float(hits)));
}

void HitScreen::HitPoint(Stroke& stroke, Vec2 position) {
  const Camera* camera = Camera::Main();
  stroke.last = position;
  if (!camera) return;
  PaintHit hit;
  hit.seed = stroke.seed;
  hit.position = camera->ToWorld(position);
  Send(Object(), &IHitPointReceiver::HandleHitPoint, hit);
}

// A fast finger is seen at few places: the line bends through them instead of showing corners. The line
// reaches the finger in the same frame, so its direction there is guessed from how it has turned so far.
void HitScreen::BendTo(Stroke& stroke, Vec2 position) {
  constexpr float SharpestBend = 0.5f;  // cosine; a child that turns more sharply means a corner
  constexpr float Unseen = 2;
  constexpr int MostPieces = 16;
  const Vec2 start = stroke.last, way = position - start, leaving = stroke.heading;
  const float length = way.Length(), lengthBefore = stroke.way.Length();
  const Vec2 chord = way.Normalized(), middle = (stroke.way.Normalized() + chord).Normalized();
  const bool isBend = stroke.way.Dot(way) > SharpestBend * length * lengthBefore;
  stroke.way = way;
  const Vec2 turnedOn = chord * (2 * middle.Dot(chord)) - middle;
  stroke.heading = isBend ? (chord + turnedOn).Normalized() : chord;  // half of that: the bend may end here
  const float reach = std::min(length, lengthBefore);
  if (!connector.connectHits || !isBend || std::abs(leaving.Cross(chord)) * reach < Unseen)
    return HitTo(stroke, position);
  const int pieces = std::min(int(length / PixelsOfPiece) + 1, MostPieces);
  for (int i = 1; i < pieces; ++i)
    HitTo(stroke, OnBend(start, leaving * reach, position, stroke.heading * reach, float(i) / float(pieces)));
  HitTo(stroke, position);
}

void HitScreen::HitTo(Stroke& stroke, Vec2 position) {
  const Camera* camera = Camera::Main();
  if (!connector.connectHits || !camera) return HitPoint(stroke, position);
  PaintLineHit hit;
  hit.seed = stroke.seed;
  hit.position = camera->ToWorld(stroke.last);
  hit.endPosition = camera->ToWorld(position);
  hit.clip = connector.clipConnected;
  stroke.last = position;
  Send(Object(), &IHitLineReceiver::HandleHitLine, hit);
}

void HitScreen::End(Stroke& stroke) {
  if (stroke.isIgnored) return;
  stroke.isIgnored = true;
  fingerUp();
}

}  // namespace Engine
