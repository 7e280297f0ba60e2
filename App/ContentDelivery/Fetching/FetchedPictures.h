#pragma once
#include <optional>
#include <set>

#include "App/ContentDelivery/Fetching/Fetch.h"
#include "Storage/Image.h"

namespace App::ContentDelivery {

// The pictures of one list, kept or new, within the bounds for each and for all of them together. Only what
// could be decoded is kept. Once they have no more room, or the disk has none, the server is left alone.
class FetchedPictures {
 public:
  // None when it isn't there. One that can't be used is removed.
  Engine::Task<std::optional<Engine::Image>> Read(Engine::Path file, Engine::CancellationToken token);
  // None when it is skipped; one that can't be used isn't asked for again in this run. Fails as NotDelivered.
  Engine::Task<std::optional<Engine::Image>> Download(std::string url, Engine::Path file,
                                                      Engine::CancellationToken token);

 private:
  Engine::Task<Engine::Image> Decode(Engine::Bytes file, Engine::CancellationToken token);
  void TakeRoom(std::size_t bytes, std::size_t pixels);

  std::size_t _bytes = 0, _pixels = 0;
  bool _isFull = false;
};

// Whatever else lies in the folder or below it is removed.
Engine::Task<> KeepOnly(std::set<Engine::Path> files, Engine::Path folder, Engine::CancellationToken token);

}  // namespace App::ContentDelivery
