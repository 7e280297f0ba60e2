#include "App/Modes/Characters/Menus/Gallery/WorldGallerySceneData.h"

#include "App/Modes/Characters/Menus/Worlds/WorldCardView.h"
#include "App/Shell/SafeArea.h"
#include "Core/ColorText.h"
#include "UI/FollowScreen.h"

namespace App::Characters {
namespace {

constexpr std::size_t CardsOfOneRow = 4;
constexpr float SideMargin = 84, LeastMargin = 40, RoomForTitle = 170, SmallestScale = 0.8f,
                ScaleOfTwoRows = 0.95f;

}  // namespace

void WorldGallerySceneData::ShowNameOf(const ContentDelivery::World& world) {
  ShowWorldName(*title, world.name);
  title->SetColor(ReadColor(world.titleColor));
  titleTag->SetColor(ReadColor(world.shadowColor));
  titleTag->Object().SetActive(true);
}

void WorldGallerySceneData::ArrangeCards(std::size_t count) {
  UI::FollowScreen({*this, [this, count] { FitScreen(count); }});
}

// The cards are in the middle of the screen, as long as all have room on it.
void WorldGallerySceneData::FitScreen(std::size_t count) {
  const int rows = count > CardsOfOneRow ? 2 : 1;
  const float columns = std::ceil(float(count) / float(rows)), gaps = (columns - 1) * grid->spacing.x;
  const float view = scroll->Box().Size().x, least = rows == 1 ? LeastMargin : SideMargin;
  const float fitting = std::min(1.0f, (view - 2 * least - gaps) / columns / CardSize.x);
  const float scale = rows == 2 ? ScaleOfTwoRows : fitting;
  grid->Cell(CardSize * (scale < SmallestScale ? 1 : scale));
  const float side = std::max(least, (view - columns * grid->cell.x - gaps) / 2);
  grid->Rows(rows).Pad({Shell::FromLeftSide(side), 0, Shell::FromRightSide(side), RoomForTitle});
}

}  // namespace App::Characters
