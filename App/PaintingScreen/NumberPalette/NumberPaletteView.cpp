#include "App/PaintingScreen/NumberPalette/NumberPaletteView.h"

#include <algorithm>

#include "App/Shell/SafeArea.h"
#include "Toolkit/Screen/DeviceKind.h"
#include "Toolkit/Screen/ScreenUtils.h"
#include "UI/FollowScreen.h"

namespace App::PaintingScreen {
namespace {

constexpr float ScreenHeight = 1080, MarginAround = 24;
constexpr float BeyondTheEdge = 260;  // so that wood fills the corner of long phones

}  // namespace

void NumberPaletteView::OnCreated() {
  Hide({}, false).Forget();
  UI::FollowScreen({*this, &NumberPaletteView::KeepPlace});
}

void NumberPaletteView::PreparePlace(NumberButton& button, bool isActive) {
  if (!button.GetPlaceholder()) button.SetPlaceholder(PlaceholdersFactory().Create(PlaceholderContainer()));
  button.GetPlaceholder()->Object().SetActive(isActive);
}

void NumberPaletteView::FitButtons(int count) {
  const float room = (ScreenHeight - 2 * MarginAround + Gap) / float(std::max(count, 1)) - Gap;
  const float size = std::min(Toolkit::ScreenUtils::FingerSizeUI(LargestButton), room);
  buttonCellSize = {size, size};
}

void NumberPaletteView::PlaceButtons() {
  for (const NumberButton* button : Buttons()) button->GetPlaceholder()->RectTransform().Size(buttonCellSize);
  UI::ForceLayout();
  for (const NumberButton* button : Buttons()) {
    button->RectTransform().Size(buttonCellSize);
    button->Place().SetLocalPosition(button->GetPlaceholder()->Place().LocalPosition());
  }
  FitFrame();
}

Task<> NumberPaletteView::CloseGapAsync() {
  UI::ForceLayout();  // the places have moved together
  for (NumberButton* button : Buttons()) button->TryPlayAnimationMovingToPositionPlaceholder();
  co_await CloseFrameAsync();
}

std::vector<NumberButton*> NumberPaletteView::Buttons() const {
  return buttonContainer->GetComponentsInChildren<NumberButton>(true);
}

float NumberPaletteView::ShownX() const {
  using namespace Toolkit;
  const bool isTablet = DeviceKindFor::Controls() == DeviceKind::Tablet;
  const float designed = -ScreenUtils::ScreenHeightUI(isTablet ? ShownShares().tablet : ShownShares().phone);
  const float middle = designed + (0.5f - toolsShelf->Pivot().x) * toolsShelf->Size().x;
  const float besideButtons = -middle - buttonCellSize.x / 2;
  return designed - (Shell::FromRightSide(besideButtons) - besideButtons);
}

void NumberPaletteView::KeepPlace() {
  CompleteTweens(toolsShelf->Object());
  const Vec2 place = toolsShelf->AnchoredPosition();
  if (place.x < HiddenX()) toolsShelf->At({ShownX(), place.y});
}

void NumberPaletteView::Show() {
  PlayShowSound();
  KillTweens(toolsShelf->Object());
  UI::SlideXTo(*toolsShelf, ShownX(), animationTime).Ease(easeShow);
}

Task<> NumberPaletteView::Hide(CancellationToken token, bool withAnimation) {
  const float hidden = HiddenX();
  const Vec2 place = toolsShelf->AnchoredPosition();
  KillTweens(toolsShelf->Object());
  if (!withAnimation || std::abs(place.x - hidden) <= distanceToInstantHide) {
    toolsShelf->At({hidden, place.y});
    co_return;
  }
  _commonSounds->PlaySound_ShelfDisappear();
  co_await UI::SlideXTo(*toolsShelf, hidden, animationTime).Ease(easeHide).End(token);
}

Task<> NumberPaletteView::CloseFrameAsync() {
  SceneObject& body = buttonBody->Object();
  co_await Sequence(body)
      .Append(UI::ResizeTo(*buttonFrame, placeholderContainer->Box().Size(), sizeDeltaChangeDuration))
      .Append(ScaleTo(body, Vec2{1, 0.9f}, scaleReductionDuration))
      .Append(ScaleTo(body, Vec2{1, 1}, scaleIncreaseDuration).Ease(Ease::OutBack))
      .End();
}

void NumberPaletteView::FitFrame() {
  const UI::RectTransform& column = placeholderContainer->Box();
  buttonFrame->Size(column.Size()).At(column.AnchoredPosition());
}

void FillNumberPalette(UI::Parent canvas, NumberPaletteView& view, Vec2 pivot) {
  constexpr float Width = NumberPaletteView::LargestButton + 2 * MarginAround;
  SceneObject& shelf = UI::AddObject(canvas, "Palette");
  view.toolsShelf = UI::RectOf(shelf).Anchor(UI::Right).Pivot(pivot).Size({Width, ScreenHeight});
  SceneObject& body = UI::AddObject(shelf, "Body");
  view.buttonBody = UI::RectOf(body).Size({Width, ScreenHeight});
  SceneObject& frame = UI::AddObject(body, "Frame");
  view.buttonFrame = UI::RectOf(frame);
  UI::AddImage(frame, "Wood", "Tools/Shelf")
      .Stretch(-MarginAround, -MarginAround, -BeyondTheEdge, -MarginAround);
  view.placeholderContainer = UI::AddColumn(body, "Places").Spacing(NumberPaletteView::Gap);
  UI::FitToContent(*view.placeholderContainer);
  view.buttonContainer = UI::AddObject(body, "Buttons");
}

}  // namespace App::PaintingScreen
