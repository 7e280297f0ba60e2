#include "Text/RichText.h"

#include <charconv>

#include "Core/ColorText.h"
#include "Text/Utf8.h"

namespace Engine {
namespace {

struct Tag {
  std::string_view name, value;
  bool closing = false;
};

Tag TagOf(std::string_view inside) {
  Tag tag;
  tag.closing = inside.starts_with('/');
  if (tag.closing) inside.remove_prefix(1);
  const auto equals = inside.find('=');
  tag.name = inside.substr(0, equals);
  if (equals == inside.npos) return tag;
  tag.value = inside.substr(equals + 1);
  if (tag.value.size() >= 2 && tag.value.front() == '"' && tag.value.back() == '"')
    tag.value = tag.value.substr(1, tag.value.size() - 2);
  return tag;
}

// <color=#FF8000>, also with alpha, or <alpha=#33>.
bool ApplyColor(const Tag& tag, RichText::Look& look) {
  if (!tag.value.starts_with('#')) return false;
  const bool isAlpha = tag.name == "alpha" && tag.value.size() == 3;
  if (!isAlpha && tag.name != "color") return false;
  const auto color = TryReadColor((isAlpha ? "#FFFFFF" : "#") + std::string(tag.value.substr(1)));
  if (!color) return false;
  if (isAlpha)
    look.alpha = color->a;
  else
    look.color = *color;
  return true;
}

std::optional<float> Number(std::string_view text) {
  float value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc{} || end != text.data() + text.size() || !(value > 0)) return std::nullopt;
  return value;
}

class Parser {
 public:
  Parser(std::string_view text, float ownSize) : rest_(text), ownSize_(ownSize) {}

  RichText Parse() {
    while (!rest_.empty()) {
      if (TakeTag()) continue;
      const auto next = rest_.find('<', 1);
      Append(rest_.substr(0, next));
      rest_.remove_prefix(std::min(next, rest_.size()));
    }
    return std::move(result_);
  }

 private:
  struct Opened {
    std::string_view name;
    std::uint32_t lookBefore = 0;
  };

  bool TakeTag() {
    const auto end = rest_.find('>');
    if (rest_.front() != '<' || end == rest_.npos) return false;
    const Tag tag = TagOf(rest_.substr(1, end - 1));
    if (tag.closing ? !Close(tag.name) : !Open(tag)) return false;
    rest_.remove_prefix(end + 1);
    return true;
  }

  bool Open(const Tag& tag) {
    RichText::Look look = result_.looks[look_];
    if (!Apply(tag, look)) return false;
    opened_.push_back({tag.name, look_});
    look_ = std::uint32_t(result_.looks.size());
    result_.looks.push_back(look);
    return true;
  }

  bool Apply(const Tag& tag, RichText::Look& look) {
    if (tag.name == "b") return look.bold = true;
    if (tag.name == "link") {
      look.link = int(result_.links.size());
      result_.links.push_back({std::string(tag.value), ""});
      return true;
    }
    if (tag.name == "size") return ApplySize(tag.value, look);
    return ApplyColor(tag, look);
  }

  bool ApplySize(std::string_view value, RichText::Look& look) const {
    const bool percent = value.ends_with('%');
    const auto number = Number(percent ? value.substr(0, value.size() - 1) : value);
    if (!number) return false;
    look.scale = *number / (percent ? 100 : ownSize_);
    return true;
  }

  bool Close(std::string_view name) {
    for (std::size_t i = opened_.size(); i-- > 0;) {
      if (opened_[i].name != name) continue;
      look_ = opened_[i].lookBefore;
      opened_.resize(i);
      return true;
    }
    return false;
  }

  void Append(std::string_view text) {
    result_.characters += FromUtf8(text);
    result_.lookOf.resize(result_.characters.size(), look_);
    const int link = result_.looks[look_].link;
    if (link != RichText::NoLink) result_.links[link].text += text;
  }

  std::string_view rest_;
  float ownSize_;
  RichText result_;
  std::vector<Opened> opened_;
  std::uint32_t look_ = 0;
};

}  // namespace

RichText ParseRichText(std::string_view text, float ownSize) { return Parser(text, ownSize).Parse(); }

RichText PlainText(std::string_view text) {
  RichText result;
  result.characters = FromUtf8(text);
  result.lookOf.resize(result.characters.size(), 0);
  return result;
}

}  // namespace Engine
