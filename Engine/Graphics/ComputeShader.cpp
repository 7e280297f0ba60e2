#include "Graphics/ComputeShader.h"

#include <algorithm>

#include "Core/Failure.h"
#include "Graphics/ShaderCompiler.h"
#include "Graphics/Window.h"

namespace Engine {

ComputeBuffer::ComputeBuffer(std::size_t count, std::size_t recordSize)
    : size_(count * recordSize), buffer_(MakeBuffer()) {
  glBindBuffer(GL_SHADER_STORAGE_BUFFER, buffer_.Name());
  glBufferData(GL_SHADER_STORAGE_BUFFER, GLsizeiptr(size_), nullptr, GL_DYNAMIC_DRAW);
  CheckGl("making a compute buffer");
}

void ComputeBuffer::WriteBytes(std::span<const std::byte> bytes) {
  if (bytes.size() > size_)
    throw Failure(std::to_string(bytes.size()) + " bytes don't fit in a compute buffer of " +
                  std::to_string(size_));
  glBindBuffer(GL_SHADER_STORAGE_BUFFER, buffer_.Name());
  glBufferSubData(GL_SHADER_STORAGE_BUFFER, 0, GLsizeiptr(bytes.size()), bytes.data());
  CheckGl("writing a compute buffer");
}

Bytes ComputeBuffer::Read() const {
  glBindBuffer(GL_SHADER_STORAGE_BUFFER, buffer_.Name());
  const void* data = glMapBufferRange(GL_SHADER_STORAGE_BUFFER, 0, GLsizeiptr(size_), GL_MAP_READ_BIT);
  CheckGl("reading a compute buffer");
  const auto* bytes = static_cast<const std::uint8_t*>(data);
  Bytes copy(bytes, bytes + size_);
  glUnmapBuffer(GL_SHADER_STORAGE_BUFFER);
  return copy;
}

bool ComputeShader::IsSupported() {
  GLint invocations = 0;
  Window::Current();
  glGetIntegerv(GL_MAX_COMPUTE_WORK_GROUP_INVOCATIONS, &invocations);
  return glGetError() == GL_NO_ERROR && invocations > 0;
}

ComputeShader::KernelId ComputeShader::FindKernel(const std::string& name) {
  const auto known = std::ranges::find(kernels_, name, &Kernel::name);
  if (known != kernels_.end()) return KernelId(known - kernels_.begin());
  const auto source = sources_.find(name);
  if (source == sources_.end())
    throw Failure("compute shader \"" + name_ + "\" has no kernel \"" + name + "\"");
  Kernel kernel;
  kernel.name = name;
  kernel.program = CompileProgram(name_ + "/" + name, {{GL_COMPUTE_SHADER, source->second}});
  FindSlots(kernel);
  kernels_.push_back(std::move(kernel));
  return kernels_.size() - 1;
}

void ComputeShader::FindSlots(Kernel& kernel) const {
  const GLuint program = kernel.program.Name();
  char name[128];
  GLint count = 0;
  glGetProgramiv(program, GL_ACTIVE_UNIFORMS, &count);
  for (GLuint i = 0; i < GLuint(count); ++i) {
    GLint size = 0, unit = 0;
    GLenum type = 0;
    glGetActiveUniform(program, i, sizeof(name), nullptr, &size, &type, name);
    if (type != GL_SAMPLER_2D && type != GL_IMAGE_2D) continue;
    glGetUniformiv(program, glGetUniformLocation(program, name), &unit);
    kernel.textures.push_back({name, GLuint(unit), type == GL_IMAGE_2D, nullptr});
  }
  glGetProgramInterfaceiv(program, GL_SHADER_STORAGE_BLOCK, GL_ACTIVE_RESOURCES, &count);
  for (GLuint i = 0; i < GLuint(count); ++i) {
    const GLenum wanted = GL_BUFFER_BINDING;
    GLint binding = 0;
    glGetProgramResourceName(program, GL_SHADER_STORAGE_BLOCK, i, sizeof(name), nullptr, name);
    glGetProgramResourceiv(program, GL_SHADER_STORAGE_BLOCK, i, 1, &wanted, 1, nullptr, &binding);
    kernel.buffers.push_back({name, GLuint(binding), 0});
  }
  CheckGl("reading a compute shader's properties");
}

void ComputeShader::SetTexture(KernelId kernel, const std::string& name, Shared<Texture> texture) {
  for (TextureSlot& slot : kernels_.at(kernel).textures)
    if (slot.name == name) slot.texture = texture;
}

void ComputeShader::SetBuffer(KernelId kernel, const std::string& name, const ComputeBuffer& buffer) {
  for (BufferSlot& slot : kernels_.at(kernel).buffers)
    if (slot.name == name) slot.buffer = buffer.GlName();
}

void ComputeShader::Bind(const Kernel& kernel) const {
  const auto missing = [&](const std::string& name) {
    return Failure("compute shader \"" + name_ + "/" + kernel.name + "\" was started without \"" + name +
                   "\"");
  };
  for (const TextureSlot& slot : kernel.textures) {
    if (!slot.texture) throw missing(slot.name);
    if (slot.isImage) {
      slot.texture->PrepareForComputing();
      slot.texture->MarkChanged();
      glBindImageTexture(slot.unit, slot.texture->GlName(), 0, GL_FALSE, 0, GL_READ_WRITE, GL_RGBA8);
      continue;
    }
    glActiveTexture(GL_TEXTURE0 + slot.unit);
    glBindTexture(GL_TEXTURE_2D, slot.texture->GlName());
  }
  glActiveTexture(GL_TEXTURE0);
  for (const BufferSlot& slot : kernel.buffers) {
    if (!slot.buffer) throw missing(slot.name);
    glBindBufferBase(GL_SHADER_STORAGE_BUFFER, slot.binding, slot.buffer);
  }
}

void ComputeShader::Dispatch(KernelId kernel, int x, int y, int z) {
  glUseProgram(kernels_.at(kernel).program.Name());
  Bind(kernels_[kernel]);
  glDispatchCompute(GLuint(x), GLuint(y), GLuint(z));
  glMemoryBarrier(GL_ALL_BARRIER_BITS);
  CheckGl("computing");
}

}  // namespace Engine
