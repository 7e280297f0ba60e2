#include "Graphics/CopyToWindow.h"

#include "Core/Run.h"
#include "Graphics/ShaderCompiler.h"

namespace Engine {
namespace {

// Two triangles over all of it.
constexpr const char* Corners = R"(#version 300 es
out vec2 uv;
void main() {
  uv = vec2(gl_VertexID == 1 || gl_VertexID == 2, gl_VertexID > 1);
  gl_Position = vec4(2.0 * uv - 1.0, 0.0, 1.0);
})";

// With less precision it would be drawn the slow way.
constexpr const char* Pixels = R"(#version 300 es
precision highp float;
precision highp sampler2D;
uniform sampler2D picture;
in vec2 uv;
out vec4 fragment;
void main() { fragment = texture(picture, uv); })";

struct WindowShader {
  GlObject program = CompileProgram("Window", {{GL_VERTEX_SHADER, Corners}, {GL_FRAGMENT_SHADER, Pixels}});
  GlObject sampler{glGenSamplers, glDeleteSamplers};

  WindowShader() {
    glSamplerParameteri(sampler.Name(), GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glSamplerParameteri(sampler.Name(), GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  }
};

void Blit(RenderTarget& picture, const PixelArea& place) {
  glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Framebuffer());
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  glBlitFramebuffer(0, 0, picture.Width(), picture.Height(), place.left, place.bottom, place.right, place.top,
                    GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

}  // namespace

// Mesa's software renderer has a quick way to draw a plain picture (PlainPictures), but none to copy it
// upright.
void CopyToWindow(RenderTarget& picture, const PixelArea& place) {
  if (!IsSoftwareRenderer()) return Blit(picture, place);
  const WindowShader& shader = OfRun<WindowShader>();
  glUseProgram(shader.program.Name());
  glBindSampler(0, shader.sampler.Name());
  glBindTexture(GL_TEXTURE_2D, picture.GetTexture()->GlName());
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glViewport(place.left, place.bottom, place.Width(), place.Height());
  glDisable(GL_BLEND);
  glDrawArrays(GL_TRIANGLE_FAN, 0, 4);
  glBindSampler(0, 0);
}

}  // namespace Engine
