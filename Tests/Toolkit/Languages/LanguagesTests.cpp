#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Device/Device.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"
#include "Toolkit/Languages/Locale.h"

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
  const struct {
    const char* tag;
    const char* code;
    const char* folder;
  } cases[] = {
      {"pt-BR", "pt-BR", "portuguese-brazil"},
      {"pt-AO", "pt", "portuguese"},
      {"zh-Hans-CN", "zh-Hans", "chinese-simplified"},
      {"ru-RU", "ru", "russian"},
      {"sw-KE", "sw", "english"},
      {"en-GB", "en", "english"},
      {"fr-CA", "fr", "french"},
      {"es-AR", "es", "spanish"},
      {"fil-PH", "fil", "fillipino"},
  };
  for (const auto& test : cases) {
    Device::Current().facts.languageTag = test.tag;
    EXPECT_EQ(Locale::GetShortCode(), test.code);
    EXPECT_EQ(Locale::CurrentLanguage(), test.folder) << test.tag;
  }
  Locale::SetShortCode("de");
  EXPECT_EQ(Locale::CurrentLanguage(), "german");
}

}  // namespace
}  // namespace Toolkit
