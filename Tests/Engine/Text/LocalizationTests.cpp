#include <gtest/gtest.h>

#include <fstream>

#include "Core/Failure.h"
#include "Core/Run.h"
#include "Support/TempFolder.h"
#include "Text/Localization.h"

namespace Engine {
namespace {

class LocalizationTest : public testing::Test, public Tracked {
 public:
  LocalizationTest() {
    Write("Languages", R"json([{"name": "English", "code": "en", "aliases": ["English (United States)"]
  },
      {"name": "Portuguese", "code": "pt"}, {"name": "Portuguese (Brazil)", "code": "pt-BR"},
      {"name": "Chinese (Simplified)", "code": "zh-CN", "tags": ["zh", "zh-Hans"]},
      {"name": "Chinese (Traditional)", "code": "zh-TW", "tags": ["zh-Hant"]},
      {"name": "Catalan", "code": "ca"}, {"name": "Arabic", "code": "ar", "rightToLeft": true}])json");
    Write("English",
          R"({"app-name": "Doodles", "hello": "[term:app-name] for [param:who]!", "loop": "x[term:loop]"})");
    Write("Portuguese", R"({"hello": "[term:app-name]: olá, [param:who]"})");
    Write("Catalan", "{ damaged");
    texts.Load(folder.Path());
  }
  void Write(const std::string& name, const std::string& json) {
    std::ofstream(folder / (name + ".json")) << json;
  }
  void OnTexts() { told += "texts "; }
  void OnLanguage() { told += texts.CurrentLanguage().code; }

  TempFolder folder;
  Engine::Run run;
  Localization& texts = Localization::Current();
  std::string told;
};

TEST_F(LocalizationTest, FindsTheClosestLanguageOfADevice) {
  const struct {
    const char *tag, *name;
  } cases[] = {
      {"pt-BR", "Portuguese (Brazil)"},
      {"pt_br", "Portuguese (Brazil)"},
      {"pt-AO", "Portuguese"},
      {"zh-Hans-HK", "Chinese (Simplified)"},
      {"zh-Hant-TW", "Chinese (Traditional)"},
      {"zh-SG", "Chinese (Simplified)"},
      {"fr-CA", "English"},
      {"es-AR", "English"},
      {"ptx", "English"},
      {"", "English"},
  };
  for (const auto& c : cases) EXPECT_EQ(texts.ForDevice(c.tag).name, c.name) << c.tag;
}

TEST_F(LocalizationTest, ChangesTextsBeforeItTellsOfTheLanguage) {
  texts.languageChanged.Add(*this, &LocalizationTest::OnLanguage);
  texts.textsMustChange.Add(*this, &LocalizationTest::OnTexts);
  EXPECT_TRUE(texts.SetLanguage("portuguese (brazil)"));
  EXPECT_FALSE(texts.SetLanguage("Klingon"));
  EXPECT_EQ(told, "texts pt-BR");
  EXPECT_TRUE(texts.SetLanguage("English (United States)"));
  EXPECT_EQ(texts.CurrentLanguage().name, "English");
}

TEST_F(LocalizationTest, TranslatesTermsInTermsAndHelpsOutWithTheFirstLanguage) {
  EXPECT_EQ(texts.TextOf("hello", {{"who", "Mia"}}), "Doodles for Mia!");
  texts.SetLanguage("Portuguese");
  EXPECT_EQ(texts.TextOf("hello", {{"who", "Mia"}}), "Doodles: olá, Mia");
  EXPECT_EQ(LocalizedString{"app-name"}.Text(), "Doodles");
  EXPECT_FALSE(texts.Translate("unheard-of"));
  EXPECT_LT(texts.TextOf("loop").size(), 20u);
}

TEST_F(LocalizationTest, DamagedWordsLeaveTheFirstLanguage) {
  EXPECT_TRUE(texts.SetLanguage("Catalan"));
  EXPECT_EQ(texts.TextOf("app-name"), "Doodles");
  Write("Languages", "[]");
  EXPECT_THROW(texts.Load(folder.Path()), Failure);
  EXPECT_EQ(texts.CurrentLanguage().name, "Catalan");
}

}  // namespace
}  // namespace Engine
