#include "Workshop/Pages/AutoFlip.h"

#include "Async/Waits.h"
#include "Workshop/Bench.h"

namespace Workshop {

void AutoFlip::OnStart() {
  if (autoStartFlip) StartFlipping();
}

Vec2 AutoFlip::OnWay(float share) const {
  constexpr float OfTheBook = 0.9f;
  const Vec2 left = controlledBook->EndBottomLeft(), right = controlledBook->EndBottomRight();
  const float across = 1 - 2 * share, half = (right.x - left.x) / 2 * OfTheBook;
  const float height = std::abs(right.y) * OfTheBook;
  return {(left.x + right.x) / 2 + across * half, -height * across * across};
}

Task<> AutoFlip::FlipRightPageAsync(CancellationToken token) {
  if (!controlledBook->DragRightPageToPoint(OnWay(0))) co_return;
  for (int frame = 0; frame < animationFramesCount; ++frame) {
    controlledBook->UpdateBookToPoint(OnWay(float(frame) / float(animationFramesCount)));
    co_await NextFixedStep(token);
  }
  controlledBook->ReleasePage();
}

Task<> AutoFlip::FlipLeftPage(CancellationToken token) {
  co_await Delay(delayBeforeStarting, token);
  if (!controlledBook->DragLeftPageToPoint(OnWay(1))) co_return;
  for (int frame = animationFramesCount; frame > 0; --frame) {
    controlledBook->UpdateBookToPoint(OnWay(float(frame) / float(animationFramesCount)));
    co_await Delay(pageFlipTime / float(animationFramesCount), token);
  }
  controlledBook->ReleasePage();
}

bool AutoFlip::HasNext() const {
  const Book& book = *controlledBook;
  return mode == FlipMode::RightToLeft ? book.currentPage < book.TotalPageCount() : book.currentPage > 0;
}

Task<> AutoFlip::FlipToEnd(CancellationToken token) {
  co_await Delay(delayBeforeStarting, token);
  while (HasNext()) {
    co_await (mode == FlipMode::RightToLeft ? FlipRightPageAsync(token) : FlipLeftPage(token));
    co_await Delay(timeBetweenPages, token);
  }
}

void BuildBook(SceneObject&, UI::Canvas& canvas) {
  Book& book = AddBook(canvas, {720, 560});
  for (const std::string picture : {"Cow", "Pig", "Pizza", "Planet", "Ghost", "Toaster", "Alien", "Dragon"})
    book.bookPages.push_back(UI::SpriteNamed("Scratch/" + picture + "Card"));
  auto& autoFlip = book.Object().AddComponent<AutoFlip>();
  autoFlip.autoStartFlip = false;
  autoFlip.controlledBook = book;
  const auto addButton = [&](const std::string& name, float x, void (AutoFlip::*turn)()) {
    UI::Button& button = AddTextButton(canvas, name, name).Size(400, 120);
    button.Anchor(UI::Bottom).At(x, 100).OnClick(autoFlip, turn);
  };
  addButton("Before", -440, &AutoFlip::FlipLeftPageTest);
  addButton("After", 0, &AutoFlip::FlipRightPageTest);
  addButton("To the end", 440, &AutoFlip::StartFlipping);
}

}  // namespace Workshop
