#include "App/Modes/StarsDrawing/Menu/StarsDrawingMenuController.h"

#include <algorithm>

#include "Async/Waits.h"

namespace App::StarsDrawing {

void StarsDrawingMenuController::SpawnCards() {
  _sceneTransitionService.AddPostLoadTask(InitializeAsync(View().Lifetime()));
}

Task<> StarsDrawingMenuController::InitializeAsync(CancellationToken token) {
  _characters = co_await _loader.GetCharactersAsync(token);
  HangCards();
  co_await At(Phase::EndOfFrame, token);  // now they are in their places
  _scrollPositionSaver.TryRestoreScrollPosition();
  const auto wait = [](CancellationToken end) -> Task<> { co_await Delay(LongestWaitForPictures, end); };
  co_await WhenAny({ShowPicturesAsync(TakeVisibleCards(), token), wait(token)});
  _analyticsSender.SendProgressEvent_starsDrawing(int(_characters.size()));
  ShowPicturesAsync(std::exchange(_emptyCards, {}), token).Forget();
}

void StarsDrawingMenuController::HangCards() {
  View().SpawnCards(_characters);
  for (StarsDrawingCardView* card : View().CardsParent().GetComponentsInChildren<StarsDrawingCardView>()) {
    card->Hang(int(_emptyCards.size()));
    _emptyCards.emplace_back(*card);
  }
}

StarsDrawingMenuController::CardViews StarsDrawingMenuController::TakeVisibleCards() {
  const Rect view = _scroll->viewport->WorldBounds();
  const auto isVisible = [&](const auto& card) { return card->Rect().WorldBounds().Overlaps(view); };
  CardViews visible;
  std::ranges::copy_if(_emptyCards, std::back_inserter(visible), isVisible);
  std::erase_if(_emptyCards, isVisible);
  return visible;
}

Task<> StarsDrawingMenuController::ShowPicturesAsync(CardViews cards, CancellationToken token) {
  std::vector<Task<>> pictures;
  for (const auto& card : cards) pictures.push_back(card->ShowPictureAsync(token));
  co_await WhenAll(pictures);
}

void StarsDrawingMenuController::SelectCardHandler(Menus::GalleryCardView& card) {
  OpenAsync(dynamic_cast<StarsDrawingCardView&>(card)).Forget();
}

Task<> StarsDrawingMenuController::OpenAsync(Ref<StarsDrawingCardView> card) {
  if (co_await card->PrepareAsync(card->Lifetime())) Open(card->Data());
}

void StarsDrawingMenuController::Choose(const Menus::ICardData& card) {
  _chosen.SetCardData(dynamic_cast<const StarsDrawingMenuCardViewData&>(card));
}

}  // namespace App::StarsDrawing
