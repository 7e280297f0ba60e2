#include "App/PaintingScreen/PageCamera.h"

#include <algorithm>

#include "App/PaintingScreen/Buttons/ButtonAnimation.h"
#include "App/PaintingScreen/Picture/ColoringPicture.h"
#include "App/Tools/Shelf/ToolsShelf.h"
#include "Graphics/Screen.h"

namespace App::PaintingScreen {
namespace {

constexpr float ScreenHeight = 10.8f;  // units of a page that is shown at its own size
constexpr float Gap = 0.2f;
constexpr Vec2 Frame{0.6f, 1};
constexpr float GroundWidth = 26;

}  // namespace

void PageCamera::OnCreated() {
  Screen::Current().Changed.Add(*this, &PageCamera::Fit);
  Fit();
}

void PageCamera::Fit() {
  const float width = ScreenHeight * Screen::Current().Aspect();
  const float left = ButtonPrefs::GetWidth() / 100 + Gap, right = Tools::ToolsShelf::Width() / 100 + Gap;
  const Vec2 page = ColoringPicture::PageSize + Frame;
  const float scale = std::min((width - left - right) / page.x, ScreenHeight / page.y);
  const float rest = (width - page.x * scale) / 2;
  const float shift = std::clamp(0.0f, left - rest, std::max(left - rest, rest - right));

  auto& camera = Object().Get<Camera>();
  camera.size = ScreenHeight / 2 / scale;
  Place().SetPosition(Vec2{-shift / scale, 0});
  ground->Place().SetLocalScale(std::max(1.0f, width / GroundWidth) / scale);
}

}  // namespace App::PaintingScreen
