#pragma once
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardView.h"
#include "Injection/Roles.h"

namespace App::PageDrawing {

// A downloaded picture opens by itself only while the child still waits for it: its card is in view and the
// list wasn't moved since the tap.
class DrawingSceneAutoLoadService : public IAutoLoadService, public IStartable {
 public:
  static constexpr float ScrollThreshold = 80;

  explicit DrawingSceneAutoLoadService(Ref<UI::ScrollRect> scroll) : _scroll(std::move(scroll)) {}

  bool AutoLoadDrawingSceneAllowed() const override {
    return !_scrolledSinceLastClick && IAutoLoadService::AutoLoadDrawingSceneAllowed() &&
           LastClickedItemVisible();
  }
  void SetLastClickedItem(CharacterCardView& card);
  bool LastClickedItemVisible() const;

  void Start() override { _scroll->Changed.Add(*this, &DrawingSceneAutoLoadService::NoteScrolling); }

 private:
  float ScrollPosition() const { return _scroll->content->AnchoredPosition().x; }
  void NoteScrolling(Vec2);

  Ref<UI::ScrollRect> _scroll;
  Ref<CharacterCardView> _lastClickedCardView;
  bool _scrolledSinceLastClick = false;
  float _lastScrollPosition = 0;
};

}  // namespace App::PageDrawing
