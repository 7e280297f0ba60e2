#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Device/Device.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"
#include "Text/Localization.h"
#include "Workshop/Texts/LanguageFolders.h"
#include "Workshop/Texts/LocaleHelper.h"

namespace Workshop {
namespace {

using namespace Engine;

class LocaleHelperTest : public testing::Test {
 protected:
  LocaleHelperTest() { Folders::Current().Use(folder_ / "data", folder_ / "cache"); }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(LocaleHelperTest, FollowTheDevice) {
  using enum SupportedLanguage;
  const struct {
    const char *tag, *folder;
    SupportedLanguage language;
  } cases[] = {
      {"pt-BR", "portuguese-brazil", PortugueseBR},
      {"pt-AO", "portuguese", PortuguesePT},
      {"zh-Hans-CN", "chinese-simplified", ChineseSimplified},
      {"ru-RU", "russian", Russian},
      {"sw-KE", "english", EnglishUS},
      {"en-GB", "english", EnglishUK},
      {"fr-CA", "french", French},
      {"es-AR", "spanish", Spanish},
      {"fil-PH", "fillipino", Filipino},
  };
  for (const auto& test : cases) {
    Device::Current().facts.languageTag = test.tag;
    EXPECT_EQ(LanguageFolders::CurrentLanguage(), test.folder) << test.tag;
    EXPECT_EQ(LocaleHelper::GetSupportedLanguage(), test.language) << test.tag;
  }
}

TEST_F(LocaleHelperTest, EveryOneHasItsWords) {
  for (int i = 0; i <= int(SupportedLanguage::Undefined); ++i) {
    const std::string name = LocaleHelper::GetLanguageName(SupportedLanguage(i));
    EXPECT_TRUE(Localization::Current().FindByName(name)) << name;
  }
}

}  // namespace
}  // namespace Workshop
