#pragma once
#include <array>

namespace App::ContentDelivery {

// The worlds of the catalogue. The onboarding asks for favourites among them, and the worlds menu puts those
// first, so both must use these very names.
inline constexpr std::array WorldNames{"Animals", "Dinosaurs", "Sea",      "Vehicles", "Space",   "Fairytale",
                                       "Food",    "Farm",      "Monsters", "Robots",   "Numbers", "Letters"};

}  // namespace App::ContentDelivery
