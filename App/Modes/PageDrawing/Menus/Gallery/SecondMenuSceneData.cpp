#include "App/Modes/PageDrawing/Menus/Gallery/SecondMenuSceneData.h"

#include "App/Modes/PageDrawing/Menus/Worlds/MainMenuCardView.h"
#include "App/Shell/ColorExtensions.h"

namespace App::PageDrawing {
namespace {

constexpr std::size_t CardsOfOneRow = 4;
constexpr float SideMargin = 84, LeastMargin = 40, RoomForTitle = 170;

}  // namespace

void SecondMenuSceneData::ShowNameOf(const ContentDelivery::World& world) {
  ShowWorldName(*Title, world.name);
  Title->SetColor(Shell::HexStringToColor(world.titleColor));
  TitleTag->SetColor(Shell::HexStringToColor(world.shadowColor));
  TitleTag->Object().SetActive(true);
}

void SecondMenuSceneData::ArrangeCards(std::size_t count) {
  const bool isOneRow = count <= CardsOfOneRow;
  Grid->Rows(isOneRow ? 1 : 2);
  const float width = float(count) * (Grid->cell.x + Grid->spacing.x) - Grid->spacing.x;
  const float side =
      isOneRow ? std::max(LeastMargin, (Scroll->Box().Size().x - width) / 2) : SideMargin;
  Grid->Pad({side, 0, side, RoomForTitle});
}

}  // namespace App::PageDrawing
