#include "Text/LineBreaks.h"

#include <thai/thwbrk.h>

#include <algorithm>
#include <memory>
#include <string>

namespace Engine {
namespace {

constexpr std::u32string_view NeverFirst =
    U"、。，．・：；？！）］｝〕〉》」』】〙〗ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々…!?,.:;)]}%”’";
constexpr std::u32string_view NeverLast = U"（［｛〔〈《「『【〘〖([{“‘";

bool IsIdeographic(char32_t c) {
  return (c >= 0x2E80 && c <= 0x312F) || (c >= 0x31C0 && c <= 0x9FFF) || (c >= 0xF900 && c <= 0xFAFF) ||
         (c >= 0xFF00 && c <= 0xFFEF) || (c >= 0x20000 && c <= 0x3FFFF);
}
bool IsThai(char32_t c) { return c >= 0x0E00 && c <= 0x0E7F; }
bool IsOneOf(std::u32string_view set, char32_t c) { return set.find(c) != set.npos; }

bool MayBreakBetween(char32_t before, char32_t after) {
  if (IsSpace(after)) return false;  // spaces hang at the end of the line
  if (IsSpace(before) || before == U'\u200B') return true;
  if (before == '-' || before == U'–' || before == U'—')
    return after > 0x7F || !(after >= '0' && after <= '9');
  if (!IsIdeographic(before) && !IsIdeographic(after)) return false;
  return !IsOneOf(NeverFirst, after) && !IsOneOf(NeverLast, before);
}

bool IsHiragana(char32_t c) { return c >= 0x3041 && c <= 0x309F; }
bool IsKatakana(char32_t c) { return c >= 0x30A1 && c <= 0x30FF && c != U'・'; }
bool IsKanji(char32_t c) { return (c >= 0x3400 && c <= 0x9FFF) || c == U'々'; }
bool IsJapaneseLetter(char32_t c) { return IsHiragana(c) || IsKatakana(c) || IsKanji(c); }

// A Japanese word is a stem in kanji or katakana and its endings in hiragana; お and ご stand before a stem.
bool IsWithinJapaneseWord(std::u32string_view text, std::size_t i) {
  const char32_t before = text[i - 1], after = text[i];
  if (!IsJapaneseLetter(before) || !IsJapaneseLetter(after) || before == U'を') return false;
  if (IsOneOf(U"おご", after) && i + 1 < text.size() && IsKanji(text[i + 1])) return false;
  if (IsHiragana(after) || after == U'ー' || IsOneOf(U"おご", before)) return true;
  return !IsHiragana(before) && IsKanji(before) == IsKanji(after);
}

void KeepJapaneseWordsWhole(std::u32string_view text, std::vector<bool>& breaks) {
  if (std::ranges::none_of(text, IsHiragana) && std::ranges::none_of(text, IsKatakana)) return;
  for (std::size_t i = 1; i < text.size(); ++i)
    if (IsWithinJapaneseWord(text, i)) breaks[i] = false;
}

void AddThaiBreaks(std::u32string_view text, std::size_t start, std::vector<bool>& breaks) {
  static const std::unique_ptr<ThBrk, decltype(&th_brk_delete)> words(th_brk_new(nullptr), &th_brk_delete);
  if (!words) return;
  const std::wstring wide(text.begin(), text.end());
  std::vector<int> found(text.size());
  const int count = th_brk_wc_find_breaks(words.get(), wide.c_str(), found.data(), found.size());
  for (int i = 0; i < count; ++i) breaks[start + found[i]] = true;
}

}  // namespace

bool IsSpace(char32_t c) { return c == ' ' || c == '\t' || c == U'\u3000' || (c >= 0x2000 && c <= 0x200A); }

std::vector<bool> FindLineBreaks(std::u32string_view text) {
  std::vector<bool> breaks(text.size() + 1);
  for (std::size_t i = 1; i < text.size(); ++i) breaks[i] = MayBreakBetween(text[i - 1], text[i]);
  KeepJapaneseWordsWhole(text, breaks);
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (!IsThai(text[i])) continue;
    const std::size_t start = i;
    while (i < text.size() && IsThai(text[i])) ++i;
    AddThaiBreaks(text.substr(start, i - start), start, breaks);
  }
  return breaks;
}

}  // namespace Engine
