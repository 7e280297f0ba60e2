#pragma once
#include <string>
#include <vector>

#include "Graphics/Texture.h"

namespace App::ForParents {

using namespace Engine;

// What the pages' server publishes, as JSON.
struct ForParentsMetaData {
  std::optional<std::string> Md5Hash;  // names the present content
  std::string Domain;                  // where its pictures are
  std::string DataPath;                // the address of its data

  void Describe(auto& member) { member("md5", Md5Hash), member("root", Domain), member("data", DataPath); }
};

struct ImageData {
  std::string Md5Hash, ImgPath;
  Shared<Engine::Texture> Texture;  // once it is there

  void Describe(auto& member) { member("Md5Hash", Md5Hash), member("ImgPath", ImgPath); }
};

struct HomepageData : ImageData {
  std::string Title, Description;

  void Describe(auto& member) {
    ImageData::Describe(member);
    member("title", Title), member("description", Description);
  }
};

struct PromoData {
  std::string Title, Description;
  std::string ButtonUrl, ButtonTitle;
  std::string ButtonIconPath, ButtonIconMd5;
  std::vector<ImageData> Attachments;  // its gallery
  ImageData ButtonImgData;             // of a button with an icon

  void Describe(auto& member) {
    member("title", Title), member("description", Description);
    member("url", ButtonUrl), member("button_title", ButtonTitle);
    member("button_icon", ButtonIconPath), member("icon_md5", ButtonIconMd5);
    member("attachments", Attachments);
  }
};

struct DropDownData {
  std::string Question, Answer;

  void Describe(auto& member) { member("question", Question), member("answer", Answer); }
};

struct ForParentsData {
  std::vector<PromoData> ProductsData;
  HomepageData HomeData;
  std::vector<DropDownData> FaqData;

  std::vector<ImageData*> Pictures();  // that have an address, in the order of the pages
  void Describe(auto& member) {
    member("cross-promotion", ProductsData), member("homepage", HomeData), member("faq", FaqData);
  }
};

ForParentsMetaData Checked(ForParentsMetaData meta);
// Fails for pages of which none has a text, and for too long lists.
ForParentsData Checked(ForParentsData data);

}  // namespace App::ForParents
