#pragma once
#include <GLES3/gl31.h>

#include <memory>

#include "Core/Tracked.h"

namespace Engine {

// A failure that says what was being done, when the driver reported an error since the last check.
void CheckGl(const char* doing);

// Its textures lie in ordinary memory, so that reading and writing them is no more than a copy.
bool IsSoftwareRenderer();

// Something that the driver made for us. It goes with its owner, unless the window went before.
class GlObject {
 public:
  using Make = void (*)(GLsizei, GLuint*);
  using Free = void (*)(GLsizei, const GLuint*);

  GlObject() = default;
  GlObject(Make make, Free free);
  GlObject(GLuint name, Free free);
  GlObject(GlObject&& other) noexcept { *this = std::move(other); }
  GlObject& operator=(GlObject&& other) noexcept;
  ~GlObject();

  GLuint Name() const { return name_; }
  explicit operator bool() const { return name_ != 0; }

 private:
  GLuint name_ = 0;
  Free free_ = nullptr;
  std::shared_ptr<Tracked::Life> window_;
};

inline GlObject MakeBuffer() { return {glGenBuffers, glDeleteBuffers}; }

}  // namespace Engine
