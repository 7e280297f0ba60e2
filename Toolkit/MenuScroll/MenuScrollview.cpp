#include "Toolkit/MenuScroll/MenuScrollview.h"

#include <algorithm>
#include <cmath>

#include "Assets/Resources.h"
#include "Core/Time.h"
#include "Toolkit/Sound/SoundEffect.h"

namespace Toolkit {

using namespace Engine;

namespace {

constexpr int CanvasOrder = 100, MiddleOrder = 2000, OrderStep = 10;
constexpr float SnapSeconds = 1, ShareOfVelocity = 0.5f, LongestFling = 3;
constexpr double LongestSwipe = 0.5;
constexpr std::size_t SampleCount = 4;
// Of the screen's height.
constexpr float CentredWithin = 0.085f, NoFlingWithin = 0.1f, VisibleWithin = 1.5f;

}  // namespace

void MenuScrollview::CreateScrollView(const Items& listOfMenuItems, float spaceBtwObjects) {
  audio_ = AudioManager::audioController();
  scrollShort_ = Resources::Load<SoundClip>("mm_scroll_short");
  scrollLong_ = Resources::Load<SoundClip>("mm_scroll_long");
  canvas_ = Object().Get<UI::Canvas>();
  canvas_->In(*Camera::Main(), CanvasOrder).Reference({1080, 1080}, IsRow() ? 1 : 0);
  UI::Image& main = UI::AddImage(*canvas_, "ScrollView_main").Color(Clear).Stretch();
  main.Object().AddComponent<UI::CanvasGroup>();
  content_ = UI::RectOf(UI::AddObject(main, "ScrollView_rect"));
  space_ = spaceBtwObjects;
  float place = 0;
  for (const auto& item : listOfMenuItems) {
    AddItem(*item, place);
    place += (IsRow() ? 1 : -1) * (Length(*item) + space_);
  }
  if (items_.empty()) return;
  nearestObjectInCenter_ = items_.front();
  distance_ = space_ + UI::RectOf(*items_.front()).Size().x;
}

void MenuScrollview::AddItem(SceneObject& item, float place) {
  item.SetParent(content_->Object(), Keep::Local);
  item.SetName(std::to_string(items_.size() + 1));
  UI::RectOf(item).At(Way(place));
  item.AddComponent<UI::CanvasGroup>();
  item.AddComponent<UI::Canvas>().Order(CanvasOrder);
  items_.emplace_back(item);
}

float MenuScrollview::Length(const SceneObject& item) const {
  return Along(item.Get<UI::RectTransform>().Size());
}

Vec2 MenuScrollview::FromCentre(const SceneObject& item) const {
  return canvas_->Place().LocalPoint(item.Place().Position().XY());
}

float MenuScrollview::Finger(const PointerEvent& event) const {
  return Along(canvas_->Place().LocalPoint(canvas_->ToWorld(event.position)));
}

EaseFunction MenuScrollview::Ease() const {
  return scrollEase == ScrollEase::SineOut ? Ease::OutSine : Ease::OutBack;
}

SceneObject* MenuScrollview::ItemOf(SceneObject* touched) const {
  while (touched && std::ranges::find(items_, touched, &Ref<SceneObject>::Get) == items_.end())
    touched = touched->Parent();
  return touched;
}

SceneObject* MenuScrollview::CentredItemAt(SceneObject* touched) const {
  SceneObject* item = ItemOf(touched);
  const bool isCentred = item && item == nearestObjectInCenter_.Get() &&
                         FromCentre(*item).Length() < CentredWithin * ScreenSize().y;
  return isCentred ? item : nullptr;
}

void MenuScrollview::OnPointerDown(PointerEvent& event) {
  if (!touchEnabled_ || finger_) return;
  finger_ = event.pointerId;
  lastFinger_ = Finger(event);
  SceneObject* item = CentredItemAt(event.CurrentObject());
  isCentredPressed_ = item;
  if (!item) return;
  OnInnerItemPressed(event.CurrentObject());
  OnItemPressed(item);
}

void MenuScrollview::OnDrag(PointerEvent& event) {
  if (!touchEnabled_ || finger_ != event.pointerId) return;
  if (!isMoving_) BeginMove();
  if (std::exchange(isCentredPressed_, false)) EndPress(event.CurrentObject());
  const float finger = Finger(event);
  content_->At(Way(finger - scrollingDelta_));
  GatherTouchMove(finger - lastFinger_);
  lastFinger_ = finger;
}

void MenuScrollview::BeginMove() {
  isMoving_ = true;
  KillTweens(content_->Object());
  scrollingDelta_ = lastFinger_ - Along(content_->AnchoredPosition());
  lastSampleTime_ = Time::Current().unscaledNow;
  samples_.clear();
}

void MenuScrollview::EndPress(SceneObject* touched) {
  OnInnerItemReleased(touched);
  OnItemReleased(CentredItemAt(touched));
}

void MenuScrollview::GatherTouchMove(float way) {
  const double now = Time::Current().unscaledNow;
  samples_.push_back({way, now - std::exchange(lastSampleTime_, now)});
  if (samples_.size() > SampleCount) samples_.pop_front();
}

float MenuScrollview::CalculateTouchMoveVelocity() const {
  Sample all;
  for (const Sample& sample : samples_) all.way += sample.way, all.seconds += sample.seconds;
  return all.seconds <= 0 || all.seconds >= LongestSwipe ? 0 : all.way / float(all.seconds);
}

void MenuScrollview::OnPointerUp(PointerEvent& event) {
  if (finger_ != event.pointerId) return;
  finger_.reset();
  if (std::exchange(isMoving_, false)) return SnapAfterMove();
  SceneObject* touched = event.CurrentObject();
  if (!std::exchange(isCentredPressed_, false)) return TapAt(touched);
  SceneObject* item = CentredItemAt(touched);
  OnItemReleased(item);
  OnInnerItemReleased(touched);
  OnItemClicked(item);
  OnInnerItemClicked(touched);
}

void MenuScrollview::SnapAfterMove() {
  GatherTouchMove(0);
  const float fling = std::min(LongestFling * distance_, ShareOfVelocity * CalculateTouchMoveVelocity());
  const float target = std::abs(fling) < NoFlingWithin * ScreenSize().y ? 0 : -fling;
  const auto distance = [&](const auto& item) { return std::abs(Along(FromCentre(*item)) - target); };
  const auto& items = content_->Object().Children();
  if (!items.empty()) MoveToCentre(**std::ranges::min_element(items, {}, distance));
}

void MenuScrollview::TapAt(SceneObject* touched) {
  SceneObject* item = ItemOf(touched);
  if (item && !CentredItemAt(touched)) MoveToCentre(*item);
}

void MenuScrollview::MoveToCentre(SceneObject& item) {
  const float way = Along(FromCentre(item));
  const AudioClip& clip = std::abs(way) < Along(ScreenSize()) ? scrollShort_ : scrollLong_;
  if (audio_ && clip) SoundEffect::PlaySound(*audio_, clip);
  nearestObjectInCenter_ = item;
  KillTweens(content_->Object());
  UI::SlideTo(*content_, content_->AnchoredPosition() - Way(way), SnapSeconds).Ease(Ease());
}

void MenuScrollview::ScrollToItem(SceneObject* item, bool withAnimation, float speedMove) {
  if (!item) return;
  constexpr float PaceOfColumn = 0.6f;
  nearestObjectInCenter_ = *item;
  const Vec2 at = UI::RectOf(*item).AnchoredPosition(), now = content_->AnchoredPosition();
  const Vec2 target = IsRow() ? Vec2{-at.x, now.y} : Vec2{now.x, -at.y};
  KillTweens(content_->Object());
  if (!withAnimation) return void(content_->At(target));
  const float seconds = std::abs(Along(at) / distance_) * (IsRow() ? speedMove : PaceOfColumn);
  UI::SlideTo(*content_, target, seconds).Ease(Ease());
}

void MenuScrollview::OnUpdate() {
  if (!IsRow() || items_.size() < 2) return;
  OrderByDepth();
  GoRound();
  HideFarOnes();
}

// On each side, the nearer to the middle the higher.
void MenuScrollview::OrderByDepth() {
  int left = 0, right = 0;
  for (const auto& item : content_->Object().Children()) {
    const int steps = FromCentre(*item).x < 0 ? ++left : -++right;
    item->Get<UI::Canvas>().Order(MiddleOrder + OrderStep * steps);
  }
}

// What is too much on one side goes to the end of the other one.
void MenuScrollview::GoRound() {
  const auto& items = content_->Object().Children();
  auto left = std::ranges::count_if(items, [this](const auto& item) { return FromCentre(*item).x < 0; });
  const auto count = std::ssize(items);
  for (; left != count / 2; left += left < count / 2 ? 1 : -1) {
    const bool goesLeft = left < count / 2;
    SceneObject& item = goesLeft ? *items.back() : *items.front();
    const UI::RectTransform& end = UI::RectOf(goesLeft ? *items.front() : *items.back());
    const float step = UI::RectOf(item).Size().x + space_;
    UI::RectOf(item).At(end.AnchoredPosition() + Vec2{goesLeft ? -step : step, 0});
    goesLeft ? item.SetAsFirstSibling() : item.SetAsLastSibling();
  }
}

void MenuScrollview::HideFarOnes() {
  for (const auto& item : content_->Object().Children()) {
    const bool isNear = std::abs(FromCentre(*item).x) < VisibleWithin * ScreenSize().y;
    item->Get<UI::CanvasGroup>().alpha = isNear ? 1 : 0;
  }
}

// After the last one comes the first.
SceneObject* MenuScrollview::NeighbourOfCentre(int step) const {
  if (!nearestObjectInCenter_) return nullptr;
  const auto& items = content_->Object().Children();
  const int count = int(items.size()), place = int(nearestObjectInCenter_->SiblingIndex());
  return items[std::size_t((place + step + count) % count)].get();
}

SceneObject* MenuScrollview::GetObjectRelativeToCenter(int relativeIndex) const {
  if (!nearestObjectInCenter_) return nullptr;
  const auto& items = content_->Object().Children();
  const auto place = std::ptrdiff_t(nearestObjectInCenter_->SiblingIndex()) + relativeIndex;
  return place < 0 || place >= std::ssize(items) ? nullptr : items[std::size_t(place)].get();
}

}  // namespace Toolkit
