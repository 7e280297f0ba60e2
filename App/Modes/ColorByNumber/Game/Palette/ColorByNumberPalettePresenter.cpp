#include "App/Modes/ColorByNumber/Game/Palette/ColorByNumberPalettePresenter.h"

namespace App::ColorByNumber {

void ColorByNumberPalettePresenter::CreateButtons(const std::vector<Color>& colors) {
  for (const Color& color : colors) {
    auto& button = AddBrushButton(_view.ButtonContainer(), int(_buttons.size()), color, *_view.burst);
    button.onButtonClick.Add(*this, &ColorByNumberPalettePresenter::SelectButtonPressedByPlayer);
    _buttons.emplace_back(button);
  }
}

void ColorByNumberPalettePresenter::ShowPalette() {
  for (const auto& button : _buttons) {
    const bool isNeeded = _fieldsLeft.contains(button->Index());
    _view.PreparePlace(*button, isNeeded);
    button->Object().SetActive(isNeeded);
    button->Restart();
  }
  _view.FitButtons(int(_fieldsLeft.size()));
  _view.PlaceButtons();
  if (const auto first = FirstOpenNumber()) {
    UpdateGameState(*first);
    _buttons[std::size_t(*first)]->FastEnableSelectionFrame();
  }
  _view.Show();
}

void ColorByNumberPalettePresenter::UpdateGameState(int index) {
  _gameState.selectedNumber = index;
  _gameState.selectedColor = _buttons[std::size_t(index)]->Color();
}

std::optional<int> ColorByNumberPalettePresenter::FirstOpenNumber() const {
  for (const auto& [number, left] : _fieldsLeft)
    if (left > 0) return number;
  return std::nullopt;
}

void ColorByNumberPalettePresenter::SelectButtonPressedByPlayer(int index) {
  if (index == _gameState.selectedNumber) return;
  _commonSounds.PlaySound_ColorTap();
  SelectButton(index);
}

// The number counts at once: a quick finger is in its field before the button has grown.
void ColorByNumberPalettePresenter::SelectButton(int index) {
  const CancellationToken token = _selection.Restart();
  _buttons[std::size_t(_gameState.selectedNumber)]->DisableSelectionFrameAsync(token).Forget();
  UpdateGameState(index);
  _buttons[std::size_t(index)]->EnableSelectionFrameAsync(token).Forget();
  onNumberSelected();
}

void ColorByNumberPalettePresenter::TryDisableButton() {
  const int selected = _gameState.selectedNumber;
  const auto left = _fieldsLeft.find(selected);
  if (left == _fieldsLeft.end() || left->second > 0) return;
  _fieldsLeft.erase(left);
  if (const auto next = FirstOpenNumber()) SelectButton(*next);
  DisableButtonWithAnimationAsync(_buttons[std::size_t(selected)]).Forget();
}

Task<> ColorByNumberPalettePresenter::DisableButtonWithAnimationAsync(Ref<ColorByNumberBrushButton> button) {
  co_await button->PlayDisableAnimation();
  button->GetPlaceholder()->Object().SetActive(false);
  co_await _view.CloseGapAsync();
}

void ColorByNumberPalettePresenter::HidePalette() { _view.Hide(_selection.Restart(), true).Forget(); }

ColorByNumberPaletteView& AddPalette(UI::Parent canvas) {
  SceneObject& object = UI::AddObject(canvas, "Numbers");
  UI::RectOf(object).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  auto& view = object.AddComponent<ColorByNumberPaletteView>();
  PaintingScreen::FillNumberPalette(object, view, UI::Center);
  view.burst = PaintingScreen::AddRadialBurst(object);
  return view;
}

}  // namespace App::ColorByNumber
