#include "App/ModeMenu/ModeMenuView.h"

#include "App/DeviceInfo/DeviceInfo.h"
#include "App/ModeMenu/ComingSoonCard.h"
#include "Assets/TemplateReference.h"
#include "Async/Waits.h"

namespace App::ModeMenu {
namespace {

constexpr float LeastMargin = 60, LargestScale = 1.5f;

}  // namespace

void ModeMenuView::OnStart() {
  _modeAnimationPlayer->Init(_cards, _scrollRect);
  _modeAnimationPlayer->StartAnimationCycleAsync().Forget();
}

Task<> ModeMenuView::SpawnCardsAsync(const ModeMenuSettings& settings) {
  for (const ModeSettings& mode : Game::GameModes::Current().All()) co_await SpawnCardAsync(mode);
  _firstLaunchInfo->SaveFirstLaunch();
  if (settings.AddComingSoonInTheEnd) AddComingSoonCard(*_grid);
  ArrangeGrid();
  _scrollPositionSaver->AppendToSavePositionKey("coloringMenu");
  _scrollPositionSaver->TryRestoreScrollPosition();
}

Task<> ModeMenuView::SpawnCardAsync(const ModeSettings& mode) {
  const TemplateReference cardTemplate("ModeCard_" + mode.id);
  const Ref<SceneObject> object = co_await cardTemplate.Instantiate(_grid->Object(), Lifetime());
  auto& card = object->Get<ModeMenuCardView>();
  card.Init(mode);
  card.OnModeSelect.Add(*this, &ModeMenuView::ChooseMode);
  if (_newContentChecker->HasNewContent(mode.id)) card.ShowNewContentNotification();
  _cards.push_back(card);
}

// They fill the last column and leave another one free behind it.
void ModeMenuView::AddEmptyCells() {
  const int count = _cards.size() % 2 == 1 ? 2 : 1;
  for (int i = 0; i < count; ++i) UI::AddObject(*_grid, "EmptySpace").AddComponent<UI::LayoutElement>();
}

void ModeMenuView::ArrangeGrid() {
  const int count = int(_grid->Object().Children().size());
  const float scale = std::min(LargestScale, ScaleToFit(count));
  if (scale >= 1) return ArrangeAll(count, scale);
  const int half = (count + 1) / 2;
  if (ScaleToFit(half) >= 1) return ArrangeAll(half, 1);
  AddEmptyCells();
  const GridPadding& padding = DeviceInfo::IsIpad() ? _tablGridPadding : _mobilGridPadding;
  _grid->padding.left = padding.left;
  _grid->padding.right = padding.right;
}

// How large so many cards beside each other may be.
float ModeMenuView::ScaleToFit(int columns) const {
  const float room = _scrollRect->Box().Size().x - 2 * LeastMargin - float(columns - 1) * _grid->spacing.x;
  return room / float(columns) / _grid->cell.x;
}

// In the middle; nothing is to be scrolled.
void ModeMenuView::ArrangeAll(int columns, float scale) {
  _grid->rows = 0;
  _grid->Columns(columns).Cell(_grid->cell * scale);
  _grid->fillsColumnsFirst = false;
  const float width = float(columns) * (_grid->cell.x + _grid->spacing.x) - _grid->spacing.x;
  _grid->padding.left = _grid->padding.right = (_scrollRect->Box().Size().x - width) / 2;
  UI::ForceLayout();
  CentreLastRow(columns);
}

void ModeMenuView::CentreLastRow(int columns) {
  const auto& cards = _grid->Object().Children();
  const std::size_t inRow = std::size_t(columns), inLast = (cards.size() - 1) % inRow + 1;
  const Vec2 indent{float(inRow - inLast) * (_grid->cell.x + _grid->spacing.x) / 2, 0};
  for (std::size_t i = cards.size() - inLast; i < cards.size(); ++i) {
    UI::RectTransform& card = UI::RectOf(*cards[i]);
    card.At(card.AnchoredPosition() + indent);
  }
}

Task<> ModeMenuView::ChooseModeAsync(Ref<ModeMenuCardView> card) {
  _scrollPositionSaver->SaveScrollPosition(card->Rect());
  for (const auto& each : _cards) each->SetInteractable(false);
  co_await card->PlayChooseAnimationAsync(Lifetime());
  _commonSounds->PlaySound_ChooseTap();
  OnModeSelect(card->ModeMenuSceneName());
}

}  // namespace App::ModeMenu
