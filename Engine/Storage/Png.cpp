#include "Storage/Png.h"

#include <png.h>
#include <zlib.h>

#include <csetjmp>
#include <cstring>
#include <string>

#include "Storage/ImageFile.h"

// libpng leaves by longjmp on errors. So the functions that it may leave hold nothing that needs a
// destructor; their callers own the memory.

namespace Engine {
namespace {

struct Reading {
  ByteView rest;
  char error[160] = "";
};

void KeepError(png_structp png, png_const_charp text) {
  std::strncpy(static_cast<Reading*>(png_get_error_ptr(png))->error, text, sizeof(Reading::error) - 1);
  png_longjmp(png, 1);
}
void IgnoreWarning(png_structp, png_const_charp) {}

void ReadBytes(png_structp png, png_bytep out, std::size_t count) {
  ByteView& rest = static_cast<Reading*>(png_get_io_ptr(png))->rest;
  if (count > rest.size()) png_error(png, "the file is cut off");
  std::memcpy(out, rest.data(), count);
  rest = rest.subspan(count);
}

// Whatever is stored becomes 8-bit RGB or RGBA.
void AskForPlainPixels(png_structp png, png_infop info, bool needsAlpha) {
  if (needsAlpha) png_set_add_alpha(png, 255, PNG_FILLER_AFTER);
  png_set_expand(png);
  png_set_scale_16(png);
  png_set_gray_to_rgb(png);
  png_set_interlace_handling(png);
  png_read_update_info(png, info);
}

bool ReadHeader(png_structp png, png_infop info) {
  if (setjmp(png_jmpbuf(png))) return false;
  png_read_info(png, info);
  return true;
}

bool PreparePixels(png_structp png, png_infop info, bool needsAlpha) {
  if (setjmp(png_jmpbuf(png))) return false;
  AskForPlainPixels(png, info, needsAlpha);
  return true;
}

bool ReadPixels(png_structp png, png_bytep* rows) {
  if (setjmp(png_jmpbuf(png))) return false;
  png_read_image(png, rows);
  png_read_end(png, nullptr);
  return true;
}

std::vector<png_bytep> RowsFromTheTop(const Image& image) {
  std::vector<png_bytep> rows;
  for (int y = image.height - 1; y >= 0; --y) rows.push_back(const_cast<png_bytep>(image.Row(y)));
  return rows;
}

struct Reader {
  Reading reading;
  png_structp png = png_create_read_struct(PNG_LIBPNG_VER_STRING, &reading, KeepError, IgnoreWarning);
  png_infop info = png_create_info_struct(png);

  explicit Reader(ByteView file) : reading{file} { png_set_read_fn(png, &reading, ReadBytes); }
  ~Reader() { png_destroy_read_struct(&png, &info, nullptr); }
  Reader(const Reader&) = delete;

  void Check(bool done) const {
    if (!done) throw Failure(std::string("no valid PNG: ") + reading.error);
  }
};

struct Writer {
  Reading reading;
  png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, &reading, KeepError, IgnoreWarning);
  png_infop info = png_create_info_struct(png);

  Writer() = default;
  ~Writer() { png_destroy_write_struct(&png, &info); }
  Writer(const Writer&) = delete;
};

void AppendBytes(png_structp png, png_bytep bytes, std::size_t count) {
  Bytes& file = *static_cast<Bytes*>(png_get_io_ptr(png));
  file.insert(file.end(), bytes, bytes + count);
}

bool WritePixels(const Writer& writer, const Image& image, int depth, png_bytep* rows) {
  if (setjmp(png_jmpbuf(writer.png))) return false;
  png_set_compression_level(writer.png, 1);
  png_set_filter(writer.png, PNG_FILTER_TYPE_BASE, PNG_FILTER_SUB);
  png_set_IHDR(writer.png, writer.info, png_uint_32(image.width), png_uint_32(image.height), depth,
               image.channels == 4 ? PNG_COLOR_TYPE_RGB_ALPHA : PNG_COLOR_TYPE_RGB, PNG_INTERLACE_NONE,
               PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
  png_write_info(writer.png, writer.info);
  png_write_image(writer.png, rows);
  png_write_end(writer.png, nullptr);
  return true;
}

// Each value twice: 255 becomes 65535.
Image Widened(const Image& image) {
  Image wide;
  wide.width = image.width;
  wide.height = image.height;
  wide.channels = image.channels * 2;
  wide.bytes.reserve(image.bytes.size() * 2);
  for (const std::uint8_t value : image.bytes) wide.bytes.insert(wide.bytes.end(), 2, value);
  return wide;
}

// A chunk is its length, four letters, its data, and a checksum of letters and data.
bool AreWhole(ByteView chunks) {
  constexpr std::size_t Word = 4, Frame = 3 * Word;
  while (chunks.size() >= Frame) {
    const std::size_t length = png_get_uint_32(chunks.data());
    if (length > chunks.size() - Frame) return false;
    const std::uint8_t* letters = chunks.data() + Word;
    if (crc32_z(0, letters, Word + length) != png_get_uint_32(letters + Word + length)) return false;
    if (std::memcmp(letters, "IEND", Word) == 0) return true;
    chunks = chunks.subspan(Frame + length);
  }
  return false;
}

Image Decode(ByteView file, bool needsAlpha) {
  Reader reader(file);
  reader.Check(ReadHeader(reader.png, reader.info));
  const std::size_t width = png_get_image_width(reader.png, reader.info);
  const std::size_t height = png_get_image_height(reader.png, reader.info);
  Detail::CheckSize(width, height, file.size());
  reader.Check(PreparePixels(reader.png, reader.info, needsAlpha));
  Image image(int(width), int(height), png_get_channels(reader.png, reader.info));
  reader.Check(ReadPixels(reader.png, RowsFromTheTop(image).data()));
  return image;
}

}  // namespace

Image Detail::DecodePng(ByteView file) { return Decode(file, false); }
Image DecodePngWithAlpha(ByteView file) { return Decode(file, true); }

Bytes EncodePng(const Image& image, PngDepth depth) {
  const bool valid = image.width > 0 && image.height > 0 && (image.channels == 3 || image.channels == 4) &&
                     image.bytes.size() == image.RowSize() * image.height;
  if (!valid)
    throw Failure("no picture to encode: " + std::to_string(image.width) + "x" +
                  std::to_string(image.height) + "x" + std::to_string(image.channels) + " in " +
                  std::to_string(image.bytes.size()) + " bytes");
  const bool wide = depth == PngDepth::Bits16;
  Bytes file;
  const Writer writer;
  png_set_write_fn(writer.png, &file, AppendBytes, nullptr);
  const Image widened = wide ? Widened(image) : Image{};
  std::vector<png_bytep> rows = RowsFromTheTop(wide ? widened : image);
  if (!WritePixels(writer, image, wide ? 16 : 8, rows.data()))
    throw Failure(std::string("can't encode a picture: ") + writer.reading.error);
  return file;
}

std::optional<Vec2> PixelSizeOfPng(ByteView file) {
  constexpr std::size_t Signature = 8, Width = 16, Height = 20, End = 24;
  if (file.size() < End || png_sig_cmp(file.data(), 0, Signature) != 0) return std::nullopt;
  return Vec2{float(png_get_uint_32(file.data() + Width)), float(png_get_uint_32(file.data() + Height))};
}

std::optional<Vec2> PixelSizeOfWholePng(ByteView file) {
  constexpr std::size_t Signature = 8;
  const std::optional<Vec2> size = PixelSizeOfPng(file);
  if (!size || !AreWhole(file.subspan(Signature))) return std::nullopt;
  Detail::CheckSize(std::size_t(size->x), std::size_t(size->y), file.size());
  return size;
}

}  // namespace Engine
