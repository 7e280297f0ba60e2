#pragma once
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardView.h"

namespace App::PageDrawing {

// Three more characters at the right edge: out of the way, with only a tab in view, or open. Its arrow opens
// and closes it.
class RecommendationPanelView : public Component {
 public:
  static constexpr float DISABLED_POS_X = 0, HIDDEN_POS_X = -150, SHOWED_POS_X = -562;
  static constexpr float MOVE_ANIM_TIME = 0.5f, BUTTON_FADE_ANIM_TIME = 0.25f;

  Event<float> Covers;  // so much of the screen's width, from now on

  Required<UI::Button> _button{*this, "_button"};
  Required<UI::CanvasGroup> _group{*this, "_group"};
  Required<UI::Image> _board{*this, "_board"};
  std::vector<Ref<CharacterCardView>> Cards;
  float _cutOut = 0;  // how much farther it comes in, beside a camera
  Shared<Sprite> _hiddenStateArrow, _showedStateArrow;

  bool IsHidden() const { return _isHidden; }
  void Show();
  void Hide();
  void MoveToDisabledPosition();
  void DisableCardsInteractable();
  void ChangeVisibleState() { _isHidden ? Show() : Hide(); }

  void OnCreated() override { _button->OnClick(*this, &RecommendationPanelView::ChangeVisibleState); }

 private:
  void MoveTo(float x, bool isHidden);
  void ChangeArrow(Shared<Sprite> arrow);

  bool _isHidden = true;
  Tween _arrowTween;
};

RecommendationPanelView& AddRecommendationPanel(SceneObject& game);

}  // namespace App::PageDrawing
