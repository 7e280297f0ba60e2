#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "Core/Maths.h"

namespace Engine {

struct TextLink {
  std::string id;
  std::string text;  // what the reader sees of it
};

// A text without its tags, and how each of its characters looks.
struct RichText {
  static constexpr int NoLink = -1;
  struct Look {
    std::optional<Color> color;  // else the text's own
    std::optional<float> alpha;
    float scale = 1;
    bool bold = false;
    int link = NoLink;
  };

  std::u32string characters;
  std::vector<std::uint32_t> lookOf;  // by character, an index of looks
  std::vector<Look> looks{Look{}};
  std::vector<TextLink> links;

  const Look& LookAt(std::size_t character) const { return looks[lookOf[character]]; }
};

// Knows <link="id">, <color=#RRGGBB[AA]>, <alpha=#AA>, <size=50%> or <size=40>, <b>, and their closing
// tags. A closing tag also ends what was opened inside it. Anything else in angle brackets is text.
RichText ParseRichText(std::string_view text, float ownSize);
RichText PlainText(std::string_view text);

}  // namespace Engine
