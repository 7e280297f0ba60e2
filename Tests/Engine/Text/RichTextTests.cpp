#include <gtest/gtest.h>

#include "Text/LineBreaks.h"
#include "Text/RichText.h"
#include "Text/Utf8.h"

namespace Engine {
namespace {

std::string Seen(const RichText& text) { return ToUtf8(text.characters); }

TEST(RichText, TakesOutOnlyItsOwnTags) {
  const struct {
    const char *written, *seen;
  } cases[] = {
      {"Read <link=\"privacy\">this</link> <b>now</b>", "Read this now"},
      {"<color=#FF0000>a</color><size=50%>b</size><size=40>c</size><alpha=#BB>d", "abcd"},
      {"1 < 2 > 0, <3", "1 < 2 > 0, <3"},
      {"<unknown>x</unknown>", "<unknown>x</unknown>"},
      {"<color=#GG0000>x<color=red>y<size=big>z", "<color=#GG0000>x<color=red>y<size=big>z"},
      {"<b", "<b"},
      {"\xC3", "\uFFFD"},
  };
  for (const auto& c : cases) EXPECT_EQ(Seen(ParseRichText(c.written, 20)), c.seen) << c.written;
}

TEST(RichText, AnAlphaInsideALinkEndsWithTheLink) {
  const RichText text = ParseRichText("a<link=\"terms\"><alpha=#BB>bc</link>d", 20);
  ASSERT_EQ(text.links.size(), 1u);
  EXPECT_EQ(text.links[0].id, "terms");
  EXPECT_EQ(text.links[0].text, "bc");
  EXPECT_FLOAT_EQ(text.LookAt(1).alpha.value_or(0), 187 / 255.0f);
  EXPECT_EQ(text.LookAt(1).link, 0);
  EXPECT_FALSE(text.LookAt(3).alpha);
  EXPECT_EQ(text.LookAt(3).link, RichText::NoLink);
}

TEST(LineBreaks, StandWhereAReaderExpectsThem) {
  const char* const cases[] = {
      "Well |done, |Vexi!",         "two  |spaces |and |a-|dash |5-7",
      "色を|塗る、|「絵」|です。",  "小さな|アプリで|お絵かき",
      "给|图|画|涂|色。",           "문제를 |푸세요",
      "แก้ไข|ปัญหา|เพื่อ|ดำเนิน|การ|ต่อ",
  };
  for (const std::string expected : cases) {
    std::string plain = expected;
    std::erase(plain, '|');
    const std::u32string text = FromUtf8(plain);
    const auto breaks = FindLineBreaks(text);
    std::u32string marked;
    for (std::size_t i = 0; i < text.size(); ++i) (marked += breaks[i] ? U"|" : U"") += text[i];
    EXPECT_EQ(ToUtf8(marked), expected);
  }
}

}  // namespace
}  // namespace Engine
