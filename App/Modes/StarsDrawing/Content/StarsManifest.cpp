#include "App/Modes/StarsDrawing/Content/StarsManifest.h"

#include "App/ContentDelivery/Fetching/Bounds.h"
#include "Storage/SafeName.h"

namespace App::StarsDrawing {

using namespace Engine;
namespace Bounds = ContentDelivery::Bounds;

StarsDrawingData Checked(StarsDrawingData data) {
  Bounds::Check(data.categories.size(), Bounds::Entries, "categories");
  const auto isUnsafe = [](const auto& one) { return !IsSafeName(one.name); };
  std::erase_if(data.categories, isUnsafe);
  std::size_t characters = 0;
  for (CategoryInfo& category : data.categories) {
    std::erase_if(category.characters, isUnsafe);
    characters += category.characters.size();
  }
  if (characters == 0) throw Failure("no category has a character");
  Bounds::Check(characters, Bounds::Characters, "characters");
  return data;
}

}  // namespace App::StarsDrawing
