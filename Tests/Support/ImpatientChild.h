#pragma once
#include <vector>

#include "Core/Random.h"
#include "Input/ScriptedFinger.h"

namespace Play {

// Three fingers that tap and drag all over the screen, half of the time on something that can be touched,
// and the back key now and then.
class ImpatientChild {
 public:
  explicit ImpatientChild(std::uint64_t seed) : random_(seed) {}

  void Act();  // once a frame
  void LiftAll();

 private:
  void Use(Engine::ScriptedFinger& finger);
  Engine::Vec2 AnyPlace();
  bool Happens(float chance) { return random_.Value() < chance; }

  Engine::Random random_;
  std::vector<Engine::ScriptedFinger> fingers_{Engine::ScriptedFinger(0), Engine::ScriptedFinger(1),
                                               Engine::ScriptedFinger(2)};
};

}  // namespace Play
