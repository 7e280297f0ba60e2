#pragma once
#include "App/ForParents/Content/ForParentsData.h"
#include "Core/Event.h"

namespace App::ForParents {

// What the pages show. They are filled anew when it changes, and show each of its pictures as it comes.
class ParentalContent : public Tracked {
 public:
  Event<> onUpdate;
  Event<const ImageData&> onPicture;

  const ForParentsData& Data() const { return _data; }
  void SetPageContent(ForParentsData data);
  void SetTexture(ImageData& picture, Shared<Texture> texture);
  std::vector<ImageData*> Pictures() { return _data.Pictures(); }

 private:
  ForParentsData _data;
};

// What the app brings along, in the language of the moment.
ForParentsData PackedPages();

}  // namespace App::ForParents
