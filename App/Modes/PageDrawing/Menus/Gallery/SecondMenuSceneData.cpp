/*
 * Colours the title of a world's gallery and lays out its cards: up to four in one row, more in
 * two.
 */
#include "App/Modes/PageDrawing/Menus/Gallery/SecondMenuSceneData.h"

#include "App/Modes/PageDrawing/Menus/Worlds/MainMenuCardView.h"
#include "App/Shell/ColorExtensions.h"

namespace App::PageDrawing {
namespace {

constexpr std::size_t CardsOfOneRow = 4;
constexpr float SideMargin = 84, LeastMargin = 40, RoomForTitle = 170, SmallestScale = 0.8f,
                ScaleOfTwoRows = 0.95f;

}  // namespace

void SecondMenuSceneData::ShowNameOf(const ContentDelivery::World& world) {
  ShowWorldName(*Title, world.name);
  Title->SetColor(Shell::HexStringToColor(world.titleColor));
  TitleTag->SetColor(Shell::HexStringToColor(world.shadowColor));
  TitleTag->Object().SetActive(true);
}

void SecondMenuSceneData::ArrangeCards(std::size_t count) {
  if (count > CardsOfOneRow) {
    Grid->Rows(2).Cell(Grid->cell * ScaleOfTwoRows).Pad({SideMargin, 0, SideMargin, RoomForTitle});
    return;
  }
  const float view = Scroll->Box().Size().x, gaps = float(count - 1) * Grid->spacing.x;
  // With a view of 1900, cells of 500 and gaps of 40, four cards get (1900 - 80 - 120) / 4 / 500 =
  // 0.85 and shrink to fit. Below 0.8 they keep their size.
  const float scale = (view - 2 * LeastMargin - gaps) / float(count) / Grid->cell.x;
  if (scale >= SmallestScale) Grid->Cell(Grid->cell * std::min(1.0f, scale));
  // Centres a row that is narrower than the view.
  const float side = std::max(LeastMargin, (view - float(count) * Grid->cell.x - gaps) / 2);
  Grid->Rows(1).Pad({side, 0, side, RoomForTitle});
}

}  // namespace App::PageDrawing
