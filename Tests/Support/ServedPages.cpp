#include "Support/ServedPages.h"

#include "Storage/Files.h"
#include "Storage/Json.h"
#include "Storage/SafeName.h"

using namespace Engine;
using namespace App::ForParents;

namespace {

constexpr const char* WebPage =
    "<!DOCTYPE html><meta charset=utf-8><title>Vexi Lom</title><body style='font:18px sans-serif;margin:3em "
    "auto;"
    "max-width:34em'><h1>Vexi Lom</h1><p>This page stands for the one on the web.";

PromoData Product(std::string title, std::string text, const std::string& package,
                  const std::vector<std::string>& pictures) {
  PromoData product{.title = std::move(title),
                    .description = std::move(text),
                    .buttonUrl = "market://details?id=" + package,
                    .buttonTitle = "See the app",
                    .buttonIconPath = "Discover.png",
                    .buttonIconMd5 = "picture-Discover"};
  for (const std::string& name : pictures)
    product.attachments.push_back({"picture-" + name, name + ".png", {}});
  return product;
}

}  // namespace

ForParentsData ServedPages::MakersApps() {
  ForParentsData data;
  data.productsData = {
      Product("Pip's Garden",
              "Sow, water and wait: Pip hops from bed to bed, and something different grows every day.",
              "com.vexilom.garden", {"Draw1", "Draw2"}),
      Product("Mora's Music Box",
              "A snail has time to listen. Eight instruments, no wrong notes, and songs that can be kept.",
              "com.vexilom.musicbox", {"Learn1", "Learn2", "Learn3"}),
      Product("Toto's Bath Time", "Foam, ducks and a trunk full of water, for the end of the day.",
              "com.vexilom.bathtime", {"Draw3"})};
  data.homeData.title = "News from Vexi Lom";
  data.homeData.description =
      "New characters have moved in: look for “Elsewhere” among the worlds. What comes next is told on "
      "<color=#6A48B0><link=\"https://vexilom.example/news\">our news page</link></color>.";
  data.homeData.md5Hash = "picture-Draw2";
  data.homeData.imgPath = "Draw2.png";
  data.faqData = {
      {"How do I get the new characters?",
       "Open the worlds while your device is online. They are downloaded when they are first tapped."},
      {"Can my child buy anything?", "No. There is nothing to buy in this app."}};
  return data;
}

void ServedPages::DefineAnswers(httplib::Server& library) {
  library.Get(
      "/apps-parents-page/for-parents/android/metadata.json",
      [this](const auto& request, auto& response) { content_.Send(request, response, Metadata(request)); });
  library.Get("/parents/data.json",
              [this](const auto& request, auto& response) { content_.Send(request, response, Data()); });
  library.Get("/parents/([^/]+)", [this](const auto& request, auto& response) {
    const auto picture = content_.ReadFile("Sprites/Parents/" + std::string(request.matches[1]));
    if (!picture) return void(response.status = 404);
    content_.Send(request, response, *picture);
  });
  for (const char* page : {"/", "/privacy-policy/", "/terms-of-use"})
    library.Get(page, [](const auto&, auto& response) { response.set_content(WebPage, "text/html"); });
}

std::string ServedPages::Data() const { return ToJson(data); }

std::string ServedPages::Metadata(const httplib::Request& request) const {
  const std::string own = "http://" + request.get_header_value("Host") + "/parents";
  return ToJson(ForParentsMetaData{.md5Hash = std::to_string(std::hash<std::string>()(Data())),
                                   .domain = own,
                                   .dataPath = own + "/data.json"});
}
