#include "Graphics/Gl.h"

#include <string>
#include <utility>

#include "Core/Failure.h"
#include "Graphics/Window.h"

namespace Engine {
namespace {

const char* TextOf(GLenum error) {
  switch (error) {
    case GL_INVALID_ENUM:
      return "invalid kind";
    case GL_INVALID_VALUE:
      return "invalid value";
    case GL_INVALID_OPERATION:
      return "not allowed in this state";
    case GL_INVALID_FRAMEBUFFER_OPERATION:
      return "incomplete framebuffer";
    case GL_OUT_OF_MEMORY:
      return "out of memory";
    default:
      return "unknown error";
  }
}

}  // namespace

void CheckGl(const char* doing) {
  const GLenum error = glGetError();
  if (error == GL_NO_ERROR) return;
  for (int i = 0; i < 16 && glGetError() != GL_NO_ERROR; ++i) {
  }
  throw Failure(std::string("graphics error while ") + doing + ": " + TextOf(error));
}

bool IsSoftwareRenderer() {
  Window::Current();
  const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  return name && std::string_view(name).starts_with("llvmpipe");
}

GlObject::GlObject(Make make, Free free) : free_(free), window_(Window::Current().LifeRecord()) {
  make(1, &name_);
}

GlObject::GlObject(GLuint name, Free free)
    : name_(name), free_(free), window_(Window::Current().LifeRecord()) {}

GlObject& GlObject::operator=(GlObject&& other) noexcept {
  std::swap(name_, other.name_);
  std::swap(free_, other.free_);
  std::swap(window_, other.window_);
  return *this;
}

GlObject::~GlObject() {
  if (name_ && window_->alive) free_(1, &name_);
}

}  // namespace Engine
