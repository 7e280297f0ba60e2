#include <gtest/gtest.h>

#include "Core/ColorText.h"

namespace Engine {
namespace {

TEST(ColorText, SixOrEightDigitsAreAColour) {
  for (const char* text : {"#FF8000", "FF8000", "#ff8000ff"})
    EXPECT_EQ(TryReadColor(text), Color::Hex(0xFF8000)) << text;
  EXPECT_EQ(TryReadColor("#ff800033"), Color::Hex(0xFF8000, 0x33 / 255.0f));
  for (const char* text : {"", "#", "#F80", "#FF80003", "#FF800G", "-F8000", "0xFF80", "orange"})
    EXPECT_FALSE(TryReadColor(text)) << text;
}

}  // namespace
}  // namespace Engine
