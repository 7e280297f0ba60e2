#pragma once
#include <map>
#include <span>
#include <string>
#include <vector>

#include "Graphics/Gl.h"
#include "Graphics/Texture.h"

namespace Engine {

// Records for a compute shader. Their bytes are copied as they are, so a record in C++ must be laid out as
// the shader declares it.
class ComputeBuffer {
 public:
  ComputeBuffer(std::size_t count, std::size_t recordSize);

  template <class Record>
  void Write(std::span<const Record> records) {
    WriteBytes(std::as_bytes(records));
  }
  Bytes Read() const;
  GLuint GlName() const { return buffer_.Name(); }

 private:
  void WriteBytes(std::span<const std::byte> bytes);

  std::size_t size_ = 0;
  GlObject buffer_;
};

// Kernels: GLSL ES 3.10 compute shaders, each compiled when it is first asked for. What they declare is set
// by name: samplers and rgba8 images, and buffer blocks. An image can't be both read and written in one
// declaration: declare two and set the same texture to both. Names that a kernel doesn't have are ignored.
class ComputeShader : public Tracked {
 public:
  using KernelId = std::size_t;

  ComputeShader(std::string name, std::map<std::string, std::string> kernelSources)
      : name_(std::move(name)), sources_(std::move(kernelSources)) {}

  static bool IsSupported();  // where there is OpenGL ES 3.1

  KernelId FindKernel(const std::string& name);  // a Failure when there is none or it doesn't compile
  void SetTexture(KernelId kernel, const std::string& name, Shared<Texture> texture);
  void SetBuffer(KernelId kernel, const std::string& name, const ComputeBuffer& buffer);
  void Dispatch(KernelId kernel, int x, int y, int z);

 private:
  struct TextureSlot {
    std::string name;
    GLuint unit = 0;
    bool isImage = false;
    Shared<Texture> texture;
  };
  struct BufferSlot {
    std::string name;
    GLuint binding = 0, buffer = 0;
  };
  struct Kernel {
    std::string name;
    GlObject program;
    std::vector<TextureSlot> textures;
    std::vector<BufferSlot> buffers;
  };
  void FindSlots(Kernel& kernel) const;
  void Bind(const Kernel& kernel) const;

  std::string name_;
  std::map<std::string, std::string> sources_;
  std::vector<Kernel> kernels_;
};

}  // namespace Engine
