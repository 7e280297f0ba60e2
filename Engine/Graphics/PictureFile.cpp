#include "Graphics/PictureFile.h"

#include "Async/Background.h"
#include "Core/Log.h"
#include "Storage/Png.h"

namespace Engine {

Image WithAlpha(const Image& rgb) {
  Image rgba(rgb.width, rgb.height);
  std::uint8_t* to = rgba.bytes.data();
  for (const std::uint8_t *from = rgb.bytes.data(), *end = from + rgb.bytes.size(); from < end;
       from += 3, to += 4)
    to[0] = from[0], to[1] = from[1], to[2] = from[2], to[3] = 255;
  return rgba;
}

std::shared_ptr<PictureFile> PictureFile::Open(Bytes file, std::string name) {
  const auto size = PixelSizeOfWholePng(file);
  if (!size) return std::make_shared<PictureFile>(DecodeImage(file));
  if (Background::IsOffMainThread()) return std::make_shared<PictureFile>(DecodePngWithAlpha(file));
  return std::make_shared<PictureFile>(std::move(file), int(size->x), int(size->y), std::move(name));
}

PictureFile::PictureFile(Image decoded)
    : width_(decoded.width), height_(decoded.height), isKnownDecoded_(true) {
  std::call_once(decoding_, [&] { Keep(std::move(decoded)); });
}

PictureFile::PictureFile(Bytes png, int width, int height, std::string name)
    : width_(width), height_(height), name_(std::move(name)), png_(std::move(png)) {}

void PictureFile::Decode() {
  std::call_once(decoding_, [this] {
    try {
      Keep(DecodePngWithAlpha(std::exchange(png_, {})));
    } catch (const std::exception& failure) {
      error_ = failure.what();
    }
  });
}

void PictureFile::Keep(Image decoded) {
  constexpr std::size_t Large = 4 << 20;
  pixels_ = decoded.channels == 4 ? std::move(decoded) : WithAlpha(decoded);
  opacity_ = Opacity(pixels_);
  if (Background::IsOffMainThread() && pixels_.bytes.size() > Large) room_ = WarmRoom(pixels_.bytes.size());
}

Image PictureFile::TakePixels() {
  Decode();
  KnowDecoded();
  room_.GiveUp();
  if (error_.empty()) return std::exchange(pixels_, {});
  Log::Error("can't load " + name_ + ": " + error_);
  return {width_, height_};
}

}  // namespace Engine
