#include "App/ModeMenu/ModeMenuView.h"

#include "App/DeviceInfo/DeviceInfo.h"
#include "App/ModeMenu/ComingSoonCard.h"
#include "Async/Waits.h"

namespace App::ModeMenu {
namespace {

constexpr std::size_t FewCards = 3;
constexpr Vec2 CellOfFew{590, 728};

}  // namespace

void ModeMenuView::OnStart() {
  _modeAnimationPlayer->Init(_cards, _scrollRect);
  _modeAnimationPlayer->StartAnimationCycleAsync().Forget();
}

Task<> ModeMenuView::SpawnCardsAsync(const ModeMenuSettings& settings) {
  for (const ModeSettings& mode : settings.Modes) co_await SpawnCardAsync(mode);
  _firstLaunchInfo->SaveFirstLaunch();
  if (settings.AddComingSoonInTheEnd) AddComingSoonCard(*_grid);
  AddEmptyCells();
  ArrangeGrid();
  _scrollPositionSaver->AppendToSavePositionKey("coloringMenu");
  _scrollPositionSaver->TryRestoreScrollPosition();
}

Task<> ModeMenuView::SpawnCardAsync(const ModeSettings& mode) {
  const Ref<SceneObject> object = co_await mode.TemplateReference.Instantiate(_grid->Object(), Lifetime());
  auto& card = object->Get<ModeMenuCardView>();
  card.Init(mode);
  card.OnModeSelect.Add(*this, &ModeMenuView::ChooseMode);
  if (_newContentChecker->HasNewContent(mode.GameModeName)) card.ShowNewContentNotification();
  _cards.push_back(card);
}

// They fill the last column and leave another one free behind it.
void ModeMenuView::AddEmptyCells() {
  const int count = _cards.size() % 2 == 1 ? 2 : 1;
  for (int i = 0; i < count; ++i)
    UI::AddObject(*_grid, "EmptySpace").AddComponent<UI::LayoutElement>().isIgnored =
        _cards.size() <= FewCards;
}

void ModeMenuView::ArrangeGrid() {
  if (_cards.size() <= FewCards) return ArrangeFewCards();
  const GridPadding& padding = DeviceInfo::IsIpad() ? _tablGridPadding : _mobilGridPadding;
  _grid->padding.left = padding.left;
  _grid->padding.right = padding.right;
}

void ModeMenuView::ArrangeFewCards() {
  const auto count = float(_cards.size());
  _grid->Rows(1).Cell(CellOfFew);
  const float width = count * CellOfFew.x + (count - 1) * _grid->spacing.x;
  _grid->padding.left = _grid->padding.right = std::max(60.0f, (_scrollRect->Box().Size().x - width) / 2);
}

Task<> ModeMenuView::ChooseModeAsync(Ref<ModeMenuCardView> card) {
  _scrollPositionSaver->SaveScrollPosition(card->Rect());
  for (const auto& each : _cards) each->SetInteractable(false);
  co_await card->PlayChooseAnimationAsync(Lifetime());
  _commonSounds->PlaySound_ChooseTap();
  OnModeSelect(card->ModeMenuSceneName());
}

}  // namespace App::ModeMenu
