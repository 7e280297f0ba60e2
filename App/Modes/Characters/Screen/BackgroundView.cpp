/*
 * Shows the provider's sprite on this object and follows its changes for the component's lifetime;
 * for a null value it returns to the sprite that the object had at the start.
 */
#include "App/Modes/Characters/Screen/BackgroundView.h"

namespace App::Characters {

void BackgroundView::OnCreated() { Follow().Forget(); }

Task<> BackgroundView::Follow() {
  auto& picture = Object().Get<SpriteRenderer>();
  const Shared<Sprite> usual = picture.GetSprite();
  for (Shared<Sprite> shown = _backgroundProvider->background.Value();;
       shown = co_await _backgroundProvider->background.Next(Lifetime()))
    picture.SetSprite(shown ? shown : usual);
}

}  // namespace App::Characters
