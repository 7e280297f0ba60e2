#include "App/ForParents/Content/ForParentsData.h"

#include <algorithm>

#include "App/ContentDelivery/Fetching/Bounds.h"

namespace App::ForParents {
namespace {

namespace Bounds = ContentDelivery::Bounds;

bool HasUsablePage(const ForParentsData& data) {
  const auto hasText = [](const auto& part) { return !part.title.empty() || !part.description.empty(); };
  const auto isAsked = [](const DropDownData& one) { return !one.question.empty(); };
  return hasText(data.homeData) || std::ranges::any_of(data.productsData, hasText) ||
         std::ranges::any_of(data.faqData, isAsked);
}

}  // namespace

std::vector<ImageData*> ForParentsData::Pictures() {
  std::vector<ImageData*> pictures{&homeData};
  for (PromoData& product : productsData) {
    if (!product.buttonIconMd5.empty()) pictures.push_back(&product.buttonImgData);
    for (ImageData& picture : product.attachments) pictures.push_back(&picture);
  }
  std::erase_if(pictures, [](const ImageData* picture) { return picture->imgPath.empty(); });
  return pictures;
}

ForParentsMetaData Checked(ForParentsMetaData meta) {
  if (!meta.md5Hash) throw Failure("the metadata have no md5");
  return meta;
}

ForParentsData Checked(ForParentsData data) {
  if (!HasUsablePage(data)) throw Failure("no page has a text");
  for (PromoData& product : data.productsData)
    product.buttonImgData = {.md5Hash = product.buttonIconMd5, .imgPath = product.buttonIconPath};
  Bounds::Check(data.productsData.size(), Bounds::Entries, "products");
  Bounds::Check(data.faqData.size(), Bounds::Entries, "questions");
  Bounds::Check(data.Pictures().size(), Bounds::Entries, "pictures");
  return data;
}

}  // namespace App::ForParents
