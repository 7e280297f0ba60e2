#include "Support/ForgetTextures.h"

#include "Graphics/KnownPixels.h"

using namespace Engine;

namespace Play {
namespace {

void MakePlain(GLuint texture) {
  GLint width = 0, height = 0;
  glBindTexture(GL_TEXTURE_2D, texture);
  glGetTexLevelParameteriv(GL_TEXTURE_2D, 0, GL_TEXTURE_WIDTH, &width);
  glGetTexLevelParameteriv(GL_TEXTURE_2D, 0, GL_TEXTURE_HEIGHT, &height);
  const Bytes plain(std::size_t(width) * std::size_t(height) * 4, 128);
  glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, plain.data());
}

}  // namespace

void SleepAndForgetTextures() {
  constexpr GLuint MoreThanThereAre = 10000;
  KnownPixels::Current().secondsAsleep = [before = KnownPixels::Current().secondsAsleep] {
    return before() + 3600;
  };
  for (GLuint texture = 1; texture < MoreThanThereAre; ++texture)
    if (glIsTexture(texture)) MakePlain(texture);
  while (glGetError()) continue;  // not all are of the kind that pictures are
}

}  // namespace Play
