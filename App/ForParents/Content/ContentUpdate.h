#pragma once
#include <deque>

#include "App/ContentDelivery/Fetching/FetchedPictures.h"
#include "App/ForParents/Content/ParentalContent.h"
#include "App/ForParents/ForParentsSettings.h"
#include "Async/Task.h"

namespace App::ForParents {

// Keeps the pages as their server has them, and works without one:
// 1. The last pages that came whole are shown, or else those that the app brings along.
// 2. A small file names the server's present content. Unless it is the stored one, its data are fetched.
// 3. Its texts are shown at once, its pictures as they come; those that were stored before aren't fetched.
// 4. Once all of it is there, it takes the place of what was stored.
// Only the pictures of the stored pages and of the newest ones stay on the disk.
// Whatever doesn't come, or comes broken, leaves what is shown as it is.
class ContentUpdate : public Tracked {
 public:
  ContentUpdate(ParentalContent& content, const ForParentsSettings& settings)
      : _content(content), _settings(settings) {}

  Task<> Run(CancellationToken token);

 private:
  Task<> ShowStored();
  Task<> Update(ForParentsMetaData meta);
  Task<> RemoveOtherPictures();
  Task<bool> LoadPictures();
  Task<> LoadWaitingPictures();
  Task<> LoadPicture(ImageData& picture);
  Task<std::optional<Image>> ReadOrDownload(const ImageData& picture);

  ParentalContent& _content;
  const ForParentsSettings& _settings;
  CancellationToken _token;
  ForParentsData _stored;
  bool _showsStored = false;
  ContentDelivery::FetchedPictures _pictures;  // of the pages that are shown
  std::deque<ImageData*> _waiting;
};

}  // namespace App::ForParents
