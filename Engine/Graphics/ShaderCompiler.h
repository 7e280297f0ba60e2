#pragma once
#include <string>
#include <vector>

#include "Graphics/Gl.h"

namespace Engine {

struct ShaderStage {
  GLenum kind = 0;
  std::string source;
};

// A linked program, or a Failure with the shader's name and the compiler's text.
GlObject CompileProgram(const std::string& name, const std::vector<ShaderStage>& stages);

}  // namespace Engine
