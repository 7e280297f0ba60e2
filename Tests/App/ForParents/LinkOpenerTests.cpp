#include "App/ForParents/Links/LinkButton.h"
#include "App/ForParents/Links/LinkOpener.h"
#include "App/OtherApps/ShelfConfig.h"
#include "App/OtherApps/ShelfRotation.h"
#include "Device/Device.h"
#include "Engine/UI/Screenful.h"

namespace App::ForParents {
namespace {

using testing::ElementsAre, testing::IsEmpty;

class LinkOpenerTest : public UI::UITest {
 protected:
  LinkOpenerTest() {
    settings_.website = "https://maker.example";
    settings_.supportMail = "hello@maker.example";
    Scope::Builder services;
    services.RegisterInstance(settings_);
    Scenes::Current().SetAppScope(services.Build());
  }
  static std::vector<std::string> Opened() { return std::exchange(Device::Current().openedAddresses, {}); }

  ForParentsSettings settings_;
};

TEST_F(LinkOpenerTest, OpensKnownAddressesOnly) {
  auto& opener = canvas_->Object().AddComponent<LinkOpener>();
  for (const char* link : {"https://a.example", "file:///etc/passwd", "javascript:x", "http://a b"})
    opener.AddLink(link);
  const std::vector<std::pair<std::string, std::string>> cases{
      {"privacy", "https://maker.example/privacy-policy/"},
      {"terms", "https://maker.example/terms-of-use"},
      {"vexilom", "https://maker.example"},
      {"contact_us", "mailto:hello@maker.example?subject=Doodlesheets%20build%201%20Feedback"},
      {"rate_us", "market://details?id=com.vexilom.doodlesheets"},
      {"https://a.example", "https://a.example"},
      {"https://never.registered", ""},
      {"file:///etc/passwd", ""},
      {"javascript:x", ""},
      {"http://a b", ""},
  };
  for (const auto& [link, address] : cases) {
    opener.OpenUrl(link);
    const std::vector<std::string> opened = Opened();
    EXPECT_EQ(opened.empty() ? "" : opened.front(), address) << link;
    Step(61);
  }
}

// Where there is a shelf, its service knows where the app is sold.
TEST_F(LinkOpenerTest, RatesTheAppWhereTheShelfHasIt) {
  auto& opener = canvas_->Object().AddComponent<LinkOpener>();
  OtherApps::ShelfConfig::Current().shelfUrl = "http://shelf.example/";
  opener.OpenUrl("rate_us");
  EXPECT_EQ(Device::Current().Alerts().size(), 1u) << "that there is no internet";
  EXPECT_THAT(Opened(), IsEmpty());
  OtherApps::ShelfRotation::Current().receivedApps = {std::make_shared<OtherApps::ShelfItemInfo>(
      OtherApps::ShelfItemInfo{.bundleId = "com.vexilom.doodlesheets", .url = "https://store.example/app"})};
  opener.OpenUrl("rate_us");
  EXPECT_THAT(Opened(), ElementsAre("https://store.example/app"));
}

TEST_F(LinkOpenerTest, HasNoButtonsForLinksWithoutAnAddress) {
  settings_.website = "";
  const auto isSeen = [&](const char* link) { return AddLinkButton(*canvas_, link, "").Object().IsActive(); };
  EXPECT_FALSE(isSeen("privacy") || isSeen("terms") || isSeen("vexilom"));
  EXPECT_TRUE(isSeen("contact_us") && isSeen("rate_us"));
}

TEST_F(LinkOpenerTest, OpensOneAddressASecond) {
  auto& opener = canvas_->Object().AddComponent<LinkOpener>();
  opener.OpenUrl("privacy");
  opener.OpenUrl("terms");
  Step(61);
  opener.OpenUrl("vexilom");
  EXPECT_THAT(Opened(), ElementsAre("https://maker.example/privacy-policy/", "https://maker.example"));
}

TEST_F(LinkOpenerTest, OpensTheLinksOfATextThatLeadToTheWeb) {
  EXPECT_THAT(
      ExtractUrls(R"(<link="https://a.example">a</link> <link="mailto:b">b</link> <link="http://c">c)"),
      ElementsAre("https://a.example", "http://c"));
  UI::Label& label = UI::AddText(*canvas_, "Text", "<link=\"https://a.example\">here</link>");
  AddExistingLinks(label);
  Step();
  Tap(label);
  EXPECT_THAT(Opened(), ElementsAre("https://a.example"));
  EXPECT_EQ(label.Text().find("alpha"), std::string::npos) << "no longer pressed";
}

}  // namespace
}  // namespace App::ForParents
