#pragma once
#include "App/Modes/Characters/Menus/Cards/CharacterCardView.h"

namespace App::Characters {

// Three more characters at the right edge: out of the way, with only a tab in view, or open. Its arrow opens
// and closes it.
class RecommendationPanelView : public Component {
 public:
  static constexpr float DISABLED_POS_X = 0, HIDDEN_POS_X = -150, SHOWED_POS_X = -562;
  static constexpr float MOVE_ANIM_TIME = 0.5f, BUTTON_FADE_ANIM_TIME = 0.25f;

  Event<float> covers;  // so many interface units of the screen's width, from now on

  Required<UI::Button> button{*this, "button"};
  Required<UI::CanvasGroup> group{*this, "group"};
  Required<UI::Image> board{*this, "board"};
  std::vector<Ref<CharacterCardView>> cards;
  float cutOut = 0;  // how much farther it comes in, past a cut-out in the screen
  Shared<Sprite> hiddenStateArrow, showedStateArrow;

  bool IsHidden() const { return _isHidden; }
  void Show();
  void Hide();
  void MoveToDisabledPosition();
  void DisableCardsInteractable();
  void ChangeVisibleState() { _isHidden ? Show() : Hide(); }

  void OnCreated() override { button->OnClick(*this, &RecommendationPanelView::ChangeVisibleState); }

 private:
  void MoveTo(float x, bool isHidden);
  void ChangeArrow(Shared<Sprite> arrow);

  bool _isHidden = true;
  Tween _arrowTween;
};

RecommendationPanelView& AddRecommendationPanel(SceneObject& game);

}  // namespace App::Characters
