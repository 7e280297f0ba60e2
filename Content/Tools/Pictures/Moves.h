#pragma once

#include <nlohmann/json.hpp>
#include <string>
#include <vector>

// Ready-made movements, written as a sentence: "wag tail by 20 times 6 at 0.3 for 1". Only the verb and the
// parts are needed. `length` is the animation's: movements that go on, such as "breathe", fill it. Returns
// tracks as a rig's animation has them; two movements may share a track one after the other.
nlohmann::ordered_json TracksOf(const std::vector<std::string>& moves, double length);
