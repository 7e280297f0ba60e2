#include "Workshop/Pages/Book.h"

namespace Workshop {

Vec2 Book::EndBottomRight() const {
  const Rect area = RightSide();
  return {area.Max().x, area.y};
}

Vec2 Book::EndBottomLeft() const {
  const Rect area = RightSide();
  return {area.x - area.width, area.y};
}

Shared<Sprite> Book::PageAt(int index) const {
  return index >= 0 && index < TotalPageCount() ? bookPages[std::size_t(index)] : nullptr;
}

void Book::UpdateSprites() {
  leftNext->SetSprite(PageAt(currentPage - 1));
  rightNext->SetSprite(PageAt(currentPage));
}

bool Book::DragRightPageToPoint(Vec2 point) {
  return currentPage < TotalPageCount() && Lift(currentPage, FlipMode::RightToLeft, point);
}

bool Book::DragLeftPageToPoint(Vec2 point) {
  return currentPage > 0 && Lift(currentPage - 2, FlipMode::LeftToRight, point);
}

bool Book::Lift(int front, FlipMode mode, Vec2 point) {
  if (_isPageDragging) return false;
  _isPageDragging = true;
  _mode = mode;
  leaf->page = PageAt(front);
  leaf->backPage = PageAt(front + 1);
  leftNext->SetSprite(PageAt(front - 1));
  rightNext->SetSprite(PageAt(front + 2));
  UpdateBookToPoint(point);
  return true;
}

void Book::ReleasePage() {
  if (!_isPageDragging) return;
  const Vec2 corner = leaf->Corner();
  Fall(Distance(corner, EndBottomLeft()) < Distance(corner, EndBottomRight()));
}

void Book::Fall(bool toLeft) {
  AnimateBetween(
      *this, [this](Vec2 point) { UpdateBookToPoint(point); }, leaf->Corner(),
      toLeft ? EndBottomLeft() : EndBottomRight(), FallSeconds)
      .OnComplete([this, toLeft] { Flip(toLeft); });
}

void Book::Flip(bool toLeft) {
  _isPageDragging = false;
  leaf->page = nullptr;
  const bool isTurned = toLeft == (_mode == FlipMode::RightToLeft);
  if (isTurned) currentPage += toLeft ? 2 : -2;
  UpdateSprites();
  if (isTurned) onFlip();
}

Vec2 Book::Finger(const PointerEvent& event) const {
  const auto& canvas = *Object().GetComponentInParents<UI::Canvas>();
  return leaf->Place().LocalPoint(canvas.ToWorld(event.position));
}

void Book::OnPointerDown(PointerEvent& event) {
  if (!interactable) return;
  const Vec2 finger = Finger(event);
  finger.x > RightSide().x ? DragRightPageToPoint(finger) : DragLeftPageToPoint(finger);
}

void Book::OnDrag(PointerEvent& event) {
  if (interactable && _isPageDragging) UpdateBookToPoint(Finger(event));
}

void Book::OnPointerUp(PointerEvent&) {
  if (interactable) ReleasePage();
}

namespace {

UI::Image& AddPage(UI::Parent panel, const std::string& name, Vec2 side, Vec2 size) {
  return UI::AddImage(panel, name).Untouchable().Size(size.x, size.y).Anchor(UI::Center).Pivot(side).At(0, 0);
}

}  // namespace

Book& AddBook(UI::Parent parent, Vec2 pageSize) {
  constexpr float Frame = 60;
  UI::Image& panel = UI::AddImage(parent, "Book", "UI/CardFrame");
  panel.Size(2 * pageSize.x + Frame, pageSize.y + Frame);
  auto& book = panel.Object().AddComponent<Book>();
  book.leftNext = AddPage(panel, "Left", UI::Right, pageSize);
  book.rightNext = AddPage(panel, "Right", UI::Left, pageSize);
  SceneObject& leaf = UI::AddObject(panel, "Leaf");
  UI::RectOf(leaf).Size(pageSize).Anchor(UI::Center).Pivot(UI::Left).At({});
  book.leaf = leaf.AddComponent<App::PaintingScreen::Book>();
  book.leaf->isTouchable = false;
  return book;
}

}  // namespace Workshop
