#include "App/Modes/StarsDrawing/Content/BoneParser.h"

#include <algorithm>
#include <charconv>
#include <vector>

namespace App::StarsDrawing {
namespace {

using Tokens = std::vector<std::string_view>;

Tokens Split(std::string_view text) {
  Tokens tokens;
  for (std::size_t end; (end = text.find('-')) != std::string_view::npos; text.remove_prefix(end + 1))
    tokens.push_back(text.substr(0, end));
  tokens.push_back(text);
  return tokens;
}

int OrderOf(const Tokens& tokens) {
  const auto order = std::find(tokens.begin(), tokens.end(), "order");
  if (order == tokens.end() || order + 1 == tokens.end()) return 0;
  std::string_view number = order[1];
  if (number.starts_with('+')) number.remove_prefix(1);
  const char *begin = number.data(), *end = begin + number.size();
  int value = 0;
  const auto read = std::from_chars(begin, end, value);
  return read.ec == std::errc() && read.ptr == end ? value : 0;
}

}  // namespace

std::optional<BoneParser::ParsedBoneData> BoneParser::Parse(std::string_view input) {
  const Tokens tokens = Split(input);
  if (tokens.size() < 2) return std::nullopt;
  const std::string second(tokens[1]);
  return ParsedBoneData{.partName = std::string(tokens[0]) + "-" + second,
                        .loop = std::find(tokens.begin(), tokens.end(), "loop") != tokens.end(),
                        .order = OrderOf(tokens),
                        .backName = "back-" + second};
}

}  // namespace App::StarsDrawing
