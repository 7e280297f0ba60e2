#include "App/PaintingScreen/PageCamera.h"

#include <algorithm>

#include "App/PaintingScreen/Buttons/SlidingButton.h"
#include "App/Tools/Shelf/ToolsShelf.h"
#include "Graphics/Screen.h"

namespace App::PaintingScreen {
namespace {

constexpr float ScreenHeight = 10.8f;  // in units, when a page is shown at its own size
constexpr float Gap = 0.2f;
constexpr Vec2 Frame{0.6f, 1};
constexpr float GroundWidth = 26;

// What the buttons and the shelf take.
float RoomOnLeft() { return ButtonPrefs::GetWidth() / 100 + Gap; }
float RoomOnRight() { return (Tools::ToolsShelf::Width() - Tools::ToolsShelf::ShownX()) / 100 + Gap; }

}  // namespace

Vec2 PageCamera::LargestPage() {
  const Vec2 usual = ColoringPicture::PageSize;
  const float room = ScreenHeight * Screen::Current().Aspect() - RoomOnLeft() - RoomOnRight();
  return {std::max(usual.x, room * (usual.y + Frame.y) / ScreenHeight - Frame.x), usual.y};
}

void PageCamera::OnCreated() {
  Screen::Current().changed.Add(*this, &PageCamera::Fit);
  Fit();
}

void PageCamera::Fit() {
  const float width = ScreenHeight * Screen::Current().Aspect();
  const float left = RoomOnLeft(), right = RoomOnRight();
  const Vec2 framed = page + Frame;
  const float scale = std::min((width - left - right) / framed.x, ScreenHeight / framed.y);
  const float rest = (width - framed.x * scale) / 2;
  const float shift = std::clamp(0.0f, left - rest, std::max(left - rest, rest - right));

  auto& camera = Object().Get<Camera>();
  camera.size = ScreenHeight / 2 / scale;
  Place().SetPosition(Vec2{-shift / scale, 0});
  ground->Place().SetLocalScale(std::max(1.0f, width / GroundWidth) / scale);
}

}  // namespace App::PaintingScreen
