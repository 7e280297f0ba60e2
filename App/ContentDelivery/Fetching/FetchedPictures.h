#pragma once
#include <optional>
#include <set>

#include "App/ContentDelivery/Fetching/Fetch.h"
#include "Storage/Image.h"

namespace App::ContentDelivery {

// The pictures of one list, from the disk or the server, within the bounds for each and for all of them
// together. Only what could be decoded is kept. Once the bounds for all are reached, or the disk is full, the
// server isn't asked any more.
class FetchedPictures {
 public:
  // None when the file isn't there or can't be used. An unusable file is removed.
  Engine::Task<std::optional<Engine::Image>> Read(Engine::Path file, Engine::CancellationToken token);
  // None when there is no more room, or when the picture can't be used: such a picture isn't asked for again
  // in this run. Fails as NotDelivered.
  Engine::Task<std::optional<Engine::Image>> Download(std::string url, Engine::Path file,
                                                      Engine::CancellationToken token);

 private:
  Engine::Task<Engine::Image> Decode(Engine::Bytes file, Engine::CancellationToken token);
  void TakeRoom(std::size_t bytes, std::size_t pixels);

  std::size_t _bytes = 0, _pixels = 0;
  bool _isFull = false;
};

// Removes all other files in the folder and below it.
Engine::Task<> KeepOnly(std::set<Engine::Path> files, Engine::Path folder, Engine::CancellationToken token);

}  // namespace App::ContentDelivery
