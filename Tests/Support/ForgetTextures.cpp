#include "Support/ForgetTextures.h"

#include "Graphics/KnownPixels.h"

using namespace Engine;

namespace Play {
namespace {

constexpr GLuint MoreThanThereAre = 10000;

void MakePlain(GLuint texture) {
  GLint width = 0, height = 0;
  glBindTexture(GL_TEXTURE_2D, texture);
  glGetTexLevelParameteriv(GL_TEXTURE_2D, 0, GL_TEXTURE_WIDTH, &width);
  glGetTexLevelParameteriv(GL_TEXTURE_2D, 0, GL_TEXTURE_HEIGHT, &height);
  const Bytes plain(std::size_t(width) * std::size_t(height) * 4, 128);
  glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, plain.data());
}

GLuint TextureOf(GLuint framebuffer) {
  GLint texture = 0;
  glBindFramebuffer(GL_READ_FRAMEBUFFER, framebuffer);
  glGetFramebufferAttachmentParameteriv(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0,
                                        GL_FRAMEBUFFER_ATTACHMENT_OBJECT_NAME, &texture);
  return GLuint(texture);
}

}  // namespace

void SleepAndForgetTextures() {
  KnownPixels::Current().secondsAsleep = [before = KnownPixels::Current().secondsAsleep] {
    return before() + 3600;
  };
  for (GLuint texture = 1; texture < MoreThanThereAre; ++texture)
    if (glIsTexture(texture)) MakePlain(texture);
  while (glGetError()) continue;  // not all are of the kind that pictures are
}

void ForgetDrawnTextures() {
  GLint before = 0;
  glGetIntegerv(GL_READ_FRAMEBUFFER_BINDING, &before);
  for (GLuint target = 1; target < MoreThanThereAre; ++target)
    if (glIsFramebuffer(target)) MakePlain(TextureOf(target));
  glBindFramebuffer(GL_READ_FRAMEBUFFER, GLuint(before));
}

}  // namespace Play
