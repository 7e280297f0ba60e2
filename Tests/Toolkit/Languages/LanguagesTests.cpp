#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Device/Device.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"
#include "Text/Localization.h"
#include "Toolkit/Languages/Locale.h"
#include "Toolkit/Languages/LocaleHelper.h"

namespace Toolkit {
namespace {

using namespace Engine;

class Languages : public testing::Test {
 protected:
  Languages() { Folders::Current().Use(folder_ / "data", folder_ / "cache"); }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(Languages, FollowTheDevice) {
  using enum SupportedLanguage;
  const struct {
    const char* tag;
    const char* code;
    const char* folder;
    SupportedLanguage language;
  } cases[] = {
      {"pt-BR", "pt-BR", "portuguese-brazil", PortugueseBR},
      {"pt-AO", "pt", "portuguese", PortuguesePT},
      {"zh-Hans-CN", "zh-Hans", "chinese-simplified", ChineseSimplified},
      {"ru-RU", "ru", "russian", Russian},
      {"sw-KE", "sw", "english", EnglishUS},
      {"en-GB", "en", "english", EnglishUK},
      {"fr-CA", "fr", "french", French},
      {"es-AR", "es", "spanish", Spanish},
      {"fil-PH", "fil", "fillipino", Filipino},
  };
  for (const auto& test : cases) {
    Device::Current().facts.languageTag = test.tag;
    EXPECT_EQ(Locale::GetShortCode(), test.code);
    EXPECT_EQ(Locale::CurrentLanguage(), test.folder) << test.tag;
    EXPECT_EQ(LocaleHelper::GetSupportedLanguage(), test.language) << test.tag;
  }
  Locale::SetShortCode("de");
  EXPECT_EQ(Locale::CurrentLanguage(), "german");
}

TEST_F(Languages, EveryOneHasItsWords) {
  for (int i = 0; i <= int(SupportedLanguage::Undefined); ++i) {
    const std::string name = LocaleHelper::GetLanguageName(SupportedLanguage(i));
    EXPECT_TRUE(Localization::Current().FindByName(name)) << name;
  }
}

}  // namespace
}  // namespace Toolkit
