#include <gmock/gmock.h>

#include "Engine/Graphics/Picture.h"
#include "Graphics/ComputeShader.h"
#include "Graphics/DrawList.h"

namespace Engine {
namespace {

using testing::HasSubstr;

class ShaderTest : public PictureTest {
 protected:
  template <class Action>
  static std::string FailureOf(Action action) {
    try {
      action();
    } catch (const Failure& failure) {
      return failure.what();
    }
    return "";
  }
};

TEST_F(ShaderTest, MistakesAreFailuresThatNameThem) {
  Shaders::Current().Define("Broken", "void main() { fragment = nothing; }");
  EXPECT_THAT(FailureOf([] { Material("Broken"); }), AllOf(HasSubstr("Broken"), HasSubstr("nothing")));
  EXPECT_THAT(FailureOf([] { Material("Absent"); }), HasSubstr("Absent"));
  EXPECT_THAT(FailureOf([] { Texture(0, 4); }), HasSubstr("0x4"));
  EXPECT_THAT(FailureOf([] { Texture(4, 4).Read(0, 0, 5, 4); }), HasSubstr("5x4"));
  EXPECT_THAT(FailureOf([] { ComputeShader("Paint", {}).FindKernel("Normal"); }), HasSubstr("Normal"));
}

TEST_F(ShaderTest, AMissingDisplayIsSaid) {
  for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEODRIVER"}) unsetenv(name);
  WindowSettings::Current().headless = false;
  EXPECT_THAT(FailureOf([] { Window::Current(); }), HasSubstr("display"));
  WindowSettings::Current().headless = true;
  EXPECT_TRUE(Window::Current().IsHeadless());
}

TEST_F(ShaderTest, MaterialsTakePropertiesByNameAndCopiesAreOnesOwn) {
  Shaders::Current().Define("Dissolve", R"(uniform float _Amount;
uniform sampler2D _PatternTex;
void main() { fragment = vec4(texture(_PatternTex, uv).rgb * _Amount, 1.0) * color; })");
  Material material("Dissolve");
  material.SetTexture("_PatternTex", Square(4, Color::Hex(0xFF00FF))->GetTexture());
  const Shared<Material> copy = material.Copy();
  material.SetFloat("_Amount", 1);
  material.SetColor(Color::Hex(0xFFFF00));
  EXPECT_TRUE(material.Has("_Amount"));
  EXPECT_FALSE(material.Has("_Other"));
  EXPECT_EQ(copy->Float("_Amount"), 0);
  RenderTarget target(8, 8);
  DrawImage(*Square(4)->GetTexture(), &material, target);
  EXPECT_EQ(Pixel(target.GetTexture()->Read(), 4, 4), 0xFF0000u);
}

TEST_F(ShaderTest, ComputesIntoTexturesFromPackedRecords) {
  ComputeShader shader("Paint", {{"Fill", R"(#version 310 es
precision highp image2D;
layout(local_size_x = 8, local_size_y = 8) in;
layout(rgba8, binding = 0) writeonly uniform image2D Destination;
layout(std430, binding = 0) readonly buffer paramsBuffer { float record[35]; };
void main() {
  imageStore(Destination, ivec2(gl_GlobalInvocationID.xy), vec4(record[34], record[0], 0.0, 1.0));
})"}});
  ASSERT_TRUE(ComputeShader::IsSupported());
  const auto kernel = shader.FindKernel("Fill");
  const auto texture = MakeShared<Texture>(16, 16);
  ComputeBuffer buffer(1, 140);
  std::array<float, 35> record{};
  record[34] = 1;
  buffer.Write(std::span<const float>(record));
  shader.SetBuffer(kernel, "paramsBuffer", buffer);
  EXPECT_THAT(FailureOf([&] { shader.Dispatch(kernel, 1, 1, 1); }), HasSubstr("Destination"));
  shader.SetTexture(kernel, "Destination", texture);
  shader.Dispatch(kernel, 1, 1, 1);
  EXPECT_EQ(Pixel(texture->Read(), 7, 7), 0xFF0000u);
  EXPECT_EQ(Pixel(texture->Read(), 8, 8), 0u);
}

TEST_F(ShaderTest, TexturesKeepTheirHandleWhenResizedAndReadAsNoneWhenDestroyed) {
  const auto texture = MakeShared<Texture>(2, 2);
  const Sprite sprite(texture);
  const Ref<Texture> handle = texture;
  texture->Resize(30, 10);
  EXPECT_EQ(sprite.PixelSize(), (Vec2{30, 10}));
  texture->Destroy();
  EXPECT_FALSE(handle);
  EXPECT_FALSE(sprite.GetTexture());
  DrawList list;
  list.AddQuad(MakeQuad({}, {0, 0, 4, 4}), {.texture = texture.Pointer().get()});
  RenderTarget target(4, 4);
  list.Draw(target);
  EXPECT_EQ(Pixel(target.GetTexture()->Read(), 1, 1), 0u);
}

}  // namespace
}  // namespace Engine
