/*
 * Builds the panel at the right edge and slides it between three places: outside the screen, with
 * its tab in view, and open. The group moves as a whole and the board with the cards moves within
 * it, while `covers` reports the width taken as soon as a slide starts. Input is off during a
 * slide and comes back when the tab or the open panel has arrived.
 */
#include "App/Modes/Characters/Recommendations/RecommendationPanelView.h"

#include "App/Shell/SafeArea.h"

namespace App::Characters {
namespace {

constexpr int AboveTheScreen = 5;
constexpr int CardCount = 3;
constexpr Vec2 CardSize{390, 308};
// With the panel open, the cards end at 138 + 12 + 390 = 540, which leaves the 22 of BesideCards
// up to 562.
constexpr float Distance = 326, TabWidth = 150, BoardX = TabWidth - 12, Beyond = 60;
constexpr float BesideCards = 22;  // between them and the screen's edge

void AddCards(UI::Image& board, RecommendationPanelView& panel) {
  for (int i = 0; i < CardCount; ++i) {
    CharacterCardView& card = AddCharacterCard(board.Object());
    UI::RectTransform& place = UI::RectOf(card.Object());
    place.Anchor(UI::Left).Pivot(UI::Left).Size(CardSize).At({12, Distance * float(1 - i)});
    panel.cards.emplace_back(card);
  }
}

}  // namespace

void RecommendationPanelView::Show() {
  MoveTo(SHOWED_POS_X - cutOut, false);
  ChangeArrow(showedStateArrow);
}

void RecommendationPanelView::Hide() {
  // The disabled place counts as hidden too, so from there only Show brings the panel back.
  if (_isHidden) return;
  MoveTo(HIDDEN_POS_X - cutOut, true);
  ChangeArrow(hiddenStateArrow);
}

void RecommendationPanelView::MoveToDisabledPosition() {
  _isHidden = true;
  group->isInteractable = false;
  // A slide that went on to its end would make the group interactable again.
  KillTweens(Object());
  _arrowTween.Kill();
  // The arrow may have been stopped amid its fade, pale or with the other picture.
  button->Picture().SetAlpha(1);
  button->Picture().SetSprite(hiddenStateArrow);
  UI::SlideXTo(*group, DISABLED_POS_X, MOVE_ANIM_TIME);
  covers(0);
}

void RecommendationPanelView::DisableCardsInteractable() {
  for (const auto& card : cards) card->SetInteractable(false);
}

// While only the tab is in view, the cards are outside the screen, also where a cut-out moves the panel in.
void RecommendationPanelView::MoveTo(float x, bool isHidden) {
  _isHidden = isHidden;
  group->isInteractable = false;
  KillTweens(Object());
  KillTweens(board->Object());
  // With a cutOut of 40 the hidden group goes to -190 and the board to 190 within it, which is
  // just the screen's edge.
  UI::SlideXTo(*board, isHidden ? TabWidth + cutOut : BoardX, MOVE_ANIM_TIME);
  UI::SlideXTo(*group, x, MOVE_ANIM_TIME).OnComplete([this] { group->isInteractable = true; });
  covers(isHidden ? 0 : -x);
}

void RecommendationPanelView::ChangeArrow(Shared<Sprite> arrow) {
  // An older change that went on could set its picture after the new one.
  _arrowTween.Kill();
  UI::Image& picture = button->Picture();
  Sequence change(picture);
  change.Append(UI::FadeTo(picture, 0, BUTTON_FADE_ANIM_TIME));
  change.Call([&picture, arrow] { picture.SetSprite(arrow); });
  change.Append(UI::FadeTo(picture, 1, BUTTON_FADE_ANIM_TIME));
  _arrowTween = change;
}

RecommendationPanelView& AddRecommendationPanel(SceneObject& game) {
  UI::Canvas& canvas = UI::AddCanvas(game, "Recommendations", AboveTheScreen);
  UI::CanvasGroup& group = UI::AddGroup(canvas, "Panel").Anchor(UI::Right).Pivot(UI::Left);
  const float cutOut = Shell::FromRightSide(BesideCards) - BesideCards;
  // With a cutOut of 40 the width is 562 + 40 + 60 = 662; open at -602, the panel still reaches 60
  // beyond the edge.
  const float width = -RecommendationPanelView::SHOWED_POS_X + cutOut + Beyond;
  group.Size(width, 1020).At(0, 0).isInteractable = false;
  auto& panel = group.Object().AddComponent<RecommendationPanelView>();
  panel.group = group;
  panel.cutOut = cutOut;
  panel.hiddenStateArrow = UI::SpriteNamed("UI/ButtonGallery");
  panel.showedStateArrow = UI::SpriteNamed("UI/ButtonClose");
  UI::Image& board = UI::AddImage(group, "Board", "UI/Panel").Anchor(UI::Left).Pivot(UI::Left);
  panel.board = board.Size(width - BoardX, 1020).At(TabWidth + cutOut, 0);
  AddCards(board, panel);
  UI::Image& arrow = UI::AddImage(group, "Arrow", "UI/ButtonGallery").Anchor(UI::Left).At(TabWidth / 2, 0);
  panel.button = UI::MakeButton(arrow.Size(144, 144)).PressedScale(0.94f);
  panel.button->disabledTint = White;
  return panel;
}

}  // namespace App::Characters
