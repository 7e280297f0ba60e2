#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Device/Device.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"
#include "Text/Localization.h"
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
    const char* tag;
    SupportedLanguage language;
  } cases[] = {
      {"pt-BR", PortugueseBR}, {"pt-AO", PortuguesePT}, {"zh-Hans-CN", ChineseSimplified},
      {"ru-RU", Russian},      {"sw-KE", EnglishUS},    {"en-GB", EnglishUK},
      {"fr-CA", French},       {"es-AR", Spanish},      {"fil-PH", Filipino},
  };
  for (const auto& test : cases) {
    Device::Current().facts.languageTag = test.tag;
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
