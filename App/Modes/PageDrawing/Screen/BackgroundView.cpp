/*
 * Shows the provider's background on this object's renderer and follows its next values; the
 * sprite found at the start comes back whenever the provider has none.
 */
#include "App/Modes/PageDrawing/Screen/BackgroundView.h"

namespace App::PageDrawing {

void BackgroundView::OnCreated() { Follow().Forget(); }

Task<> BackgroundView::Follow() {
  auto& picture = Object().Get<SpriteRenderer>();
  const Shared<Sprite> usual = picture.GetSprite();
  for (Shared<Sprite> shown = _backgroundProvider->Background.Value();;
       shown = co_await _backgroundProvider->Background.Next(Lifetime()))
    picture.SetSprite(shown ? shown : usual);
}

}  // namespace App::PageDrawing
