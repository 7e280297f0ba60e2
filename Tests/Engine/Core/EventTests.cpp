#include <gtest/gtest.h>

#include <vector>

#include "Core/Event.h"

namespace Engine {
namespace {

struct Listener : Tracked {
  std::vector<int> heard;
  void Hear(int value) { heard.push_back(value); }
  void HearAgain(int value) { heard.push_back(-value); }
  void Die() { EndLife(); }
};

TEST(Event, ComparesHandlersByObjectAndMethod) {
  Event<int> event;
  Listener a, b;
  event.Add(a, &Listener::Hear);
  event.Add(b, &Listener::Hear);
  event.Add(a, &Listener::HearAgain);
  event.Remove(a, &Listener::Hear);
  event(7);
  EXPECT_EQ(a.heard, std::vector{-7});
  EXPECT_EQ(b.heard, std::vector{7});
}

TEST(Event, SurvivesChangesWhileItIsRaised) {
  auto event = std::make_unique<Event<int>>();
  Listener owner, removed, dead, late;
  event->Add(owner, [&](int) {
    event->Remove(removed, &Listener::Hear);
    event->Add(late, &Listener::Hear);
    dead.Die();
  });
  event->Add(removed, &Listener::Hear);
  event->Add(dead, &Listener::Hear);
  event->Raise(1);
  EXPECT_TRUE(removed.heard.empty() && dead.heard.empty() && late.heard.empty());
  event->Add(owner, [&](int) { event.reset(); });
  event->Raise(2);
  EXPECT_EQ(late.heard, std::vector{2});
}

TEST(Ref, ReadsAsNoneOnceTheObjectIsGone) {
  auto object = std::make_unique<Listener>();
  const Ref<Listener> ref = *object;
  ref->Hear(1);
  object->Die();
  EXPECT_FALSE(ref);
  EXPECT_THROW(ref->Hear(2), Failure);
  object.reset();
  EXPECT_TRUE(ref == nullptr);
}

}  // namespace
}  // namespace Engine
