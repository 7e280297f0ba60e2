#include "App/ForParents/Content/ForParentsData.h"

#include <algorithm>

#include "App/ContentDelivery/Fetching/Bounds.h"

namespace App::ForParents {
namespace {

namespace Bounds = ContentDelivery::Bounds;

bool HasUsablePage(const ForParentsData& data) {
  const auto hasText = [](const auto& part) { return !part.Title.empty() || !part.Description.empty(); };
  const auto isAsked = [](const DropDownData& one) { return !one.Question.empty(); };
  return hasText(data.HomeData) || std::ranges::any_of(data.ProductsData, hasText) ||
         std::ranges::any_of(data.FaqData, isAsked);
}

}  // namespace

std::vector<ImageData*> ForParentsData::Pictures() {
  std::vector<ImageData*> pictures{&HomeData};
  for (PromoData& product : ProductsData) {
    if (!product.ButtonIconMd5.empty()) pictures.push_back(&product.ButtonImgData);
    for (ImageData& picture : product.Attachments) pictures.push_back(&picture);
  }
  std::erase_if(pictures, [](const ImageData* picture) { return picture->ImgPath.empty(); });
  return pictures;
}

ForParentsMetaData Checked(ForParentsMetaData meta) {
  if (!meta.Md5Hash) throw Failure("the metadata have no md5");
  return meta;
}

ForParentsData Checked(ForParentsData data) {
  if (!HasUsablePage(data)) throw Failure("no page has a text");
  for (PromoData& product : data.ProductsData)
    product.ButtonImgData = {.Md5Hash = product.ButtonIconMd5, .ImgPath = product.ButtonIconPath};
  Bounds::Check(data.ProductsData.size(), Bounds::Entries, "products");
  Bounds::Check(data.FaqData.size(), Bounds::Entries, "questions");
  Bounds::Check(data.Pictures().size(), Bounds::Entries, "pictures");
  return data;
}

}  // namespace App::ForParents
