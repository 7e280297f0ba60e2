#include "Core/Random.h"
#include "Engine/Graphics/Picture.h"
#include "Graphics/CopyToWindow.h"

namespace Engine {
namespace {

class CopyToWindowTest : public PictureTest {
 protected:
  Image AnyPixels(int width, int height) {
    Image image(width, height);
    for (std::size_t i = 0; i < image.bytes.size(); ++i)
      image.bytes[i] = i % 4 == 3 ? 255 : std::uint8_t(random_.Range(0, 256));
    return image;
  }

  static Image ReadWindow(const PixelArea& part) {
    Image image(part.Width(), part.Height());
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glReadPixels(part.left, part.bottom, part.Width(), part.Height(), GL_RGBA, GL_UNSIGNED_BYTE,
                 image.bytes.data());
    CheckGl("reading the window");
    return image;
  }

  Engine::Random random_{5};
};

TEST_F(CopyToWindowTest, EachPixelArrivesAsItIs) {
  for (const PixelArea& place :
       {PixelArea{0, 0, 400, 300}, {7, 0, 400, 299}, {0, 31, 333, 248}, {60, 50, 61, 250}}) {
    const Image pixels = AnyPixels(place.Width(), place.Height());
    RenderTarget picture(MakeShared<Texture>(pixels));
    CopyToWindow(picture, place);
    EXPECT_EQ(ReadWindow(place), pixels) << place.Width() << "x" << place.Height();
  }
}

}  // namespace
}  // namespace Engine
