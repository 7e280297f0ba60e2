#include "Graphics/ShaderCompiler.h"

#include "Core/Failure.h"
#include "Graphics/Window.h"

namespace Engine {
namespace {

void FreePrograms(GLsizei, const GLuint* program) { glDeleteProgram(*program); }
void FreeShaders(GLsizei, const GLuint* shader) { glDeleteShader(*shader); }

template <class GetLog>
std::string LogOf(GLuint object, GetLog getLog) {
  char text[4096] = "";
  getLog(object, sizeof(text), nullptr, text);
  return text;
}

GlObject Compile(const std::string& name, const ShaderStage& stage) {
  GlObject shader(glCreateShader(stage.kind), FreeShaders);
  const char* source = stage.source.c_str();
  glShaderSource(shader.Name(), 1, &source, nullptr);
  glCompileShader(shader.Name());
  GLint compiled = 0;
  glGetShaderiv(shader.Name(), GL_COMPILE_STATUS, &compiled);
  if (!compiled)
    throw Failure("shader \"" + name + "\" doesn't compile: " + LogOf(shader.Name(), glGetShaderInfoLog));
  return shader;
}

}  // namespace

GlObject CompileProgram(const std::string& name, const std::vector<ShaderStage>& stages) {
  Window::Current();  // makes the context
  GlObject program(glCreateProgram(), FreePrograms);
  for (const ShaderStage& stage : stages) glAttachShader(program.Name(), Compile(name, stage).Name());
  glLinkProgram(program.Name());
  GLint linked = 0;
  glGetProgramiv(program.Name(), GL_LINK_STATUS, &linked);
  if (!linked)
    throw Failure("shader \"" + name + "\" doesn't link: " + LogOf(program.Name(), glGetProgramInfoLog));
  return program;
}

}  // namespace Engine
