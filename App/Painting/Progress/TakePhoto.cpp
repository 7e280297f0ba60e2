#include "App/Painting/Progress/TakePhoto.h"

namespace App::Painting {

using namespace Engine;

Image TakePhoto(Camera& camera, RenderTarget& target) {
  camera.RenderInto(target);
  const Image seen = target.GetTexture()->Read();
  Image photo(seen.width, seen.height, 3);
  const std::uint8_t* from = seen.bytes.data();
  for (auto to = photo.bytes.begin(); to != photo.bytes.end(); to += 3, from += 4) std::copy_n(from, 3, to);
  return photo;
}

}  // namespace App::Painting
