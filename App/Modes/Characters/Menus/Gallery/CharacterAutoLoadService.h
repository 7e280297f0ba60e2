#pragma once
#include "App/Modes/Characters/Menus/Cards/CharacterCardView.h"
#include "Injection/Roles.h"

namespace App::Characters {

// A downloaded picture opens by itself only while the child still waits for it: its card is in view and the
// list wasn't moved since the tap.
class CharacterAutoLoadService : public IAutoLoadService, public IStartable {
 public:
  static constexpr float ScrollThreshold = 80;

  explicit CharacterAutoLoadService(Ref<UI::ScrollRect> scroll) : _scroll(std::move(scroll)) {}

  bool AutoLoadDrawingSceneAllowed() const override {
    return !_scrolledSinceLastClick && IAutoLoadService::AutoLoadDrawingSceneAllowed() &&
           LastClickedItemVisible();
  }
  void SetLastClickedItem(CharacterCardView& card);
  bool LastClickedItemVisible() const;

  void Start() override { _scroll->changed.Add(*this, &CharacterAutoLoadService::NoteScrolling); }

 private:
  float ScrollPosition() const { return _scroll->content->AnchoredPosition().x; }
  void NoteScrolling(Vec2);

  Ref<UI::ScrollRect> _scroll;
  Ref<CharacterCardView> _lastClickedCardView;
  bool _scrolledSinceLastClick = false;
  float _lastScrollPosition = 0;
};

}  // namespace App::Characters
