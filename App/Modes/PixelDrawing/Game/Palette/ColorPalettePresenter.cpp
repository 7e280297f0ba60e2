#include "App/Modes/PixelDrawing/Game/Palette/ColorPalettePresenter.h"

#include <algorithm>

#include "App/Tools/Palettes/StandardPalettes.h"

namespace App::PixelDrawing {
namespace {

int ColorIdOf(Color color) {
  for (const Tools::Swatch& swatch : Tools::StandardPalettes::Current().colors)
    if (SameColor(swatch.fill, color)) return swatch.id;
  return 0;
}

}  // namespace

ColorPaletteButton& ColorPalettePresenter::ButtonAt(std::size_t index) {
  if (index < _buttons.size()) return *_buttons[index];
  ColorPaletteButton& button =
      AddColorPaletteButton(_view.ButtonContainer(), "Color " + std::to_string(index + 1));
  button.onButtonClick.Add(*this, &ColorPalettePresenter::SetSelectionPosition);
  _buttons.emplace_back(button);
  return button;
}

void ColorPalettePresenter::LoadButtons(const std::vector<PixelDrawingPaletteImage>& signs) {
  for (std::size_t i = 0; i < _data.colors.size(); ++i) {
    const bool isNeeded = _data.numTiles.contains(int(i));
    ColorPaletteButton& button = ButtonAt(i);
    button.Initialized(int(i), _data.colors[i], signs[i], _radialBurstEffect);
    button.colorId = ColorIdOf(_data.colors[i]);
    button.Object().SetActive(isNeeded);
    _view.PreparePlace(button, isNeeded);
  }
  _chosen.number = -1;
}

void ColorPalettePresenter::ShowPalette() {
  _view.FitButtons(int(_data.numTiles.size()));
  _view.PlaceButtons();
  _view.Show();
}

void ColorPalettePresenter::RestoreSelectionIfNeeded() {
  for (const auto& button : _buttons) button->SetInteractable(true);
  if (_data.FirstOpenNumber() >= 0) SetSelectionPosition(_data.FirstOpenNumber());
}

void ColorPalettePresenter::SetSelectionPosition(int buttonIndex) {
  if (buttonIndex == _chosen.number) return;
  MoveSelection(*_buttons[std::size_t(buttonIndex)]);
  _chosen.number = buttonIndex;
  onColorSelected(buttonIndex);
}

void ColorPalettePresenter::MoveSelection(ColorPaletteButton& button) {
  const CancellationToken token = _source.Restart();
  if (_selectedButton) {
    SendColorChange(button.colorId, _selectedButton->colorId);
    _selectedButton->DisableSelectionFrameAsync(token).Forget();
  }
  _selectedButton = button;
  _sounds.PlaySound_PaletteButtonClick();
  button.EnableSelectionFrameAsync(token).Forget();
}

void ColorPalettePresenter::SendColorChange(int colorId, int previousColorId) {
  _analyticsSender.SendSceneRelatedEvent("ds_change_color",
                                         {{"color", "pixel_color_" + std::to_string(colorId)},
                                          {"prev_color", "pixel_color_" + std::to_string(previousColorId)}});
}

Task<> ColorPalettePresenter::DisableNumberButton(int index) {
  ColorPaletteButton& button = *_buttons[std::size_t(index)];
  _sounds.PlaySound_PaletteButtonHide();
  co_await button.PlayDisableAnimation();
  button.GetPlaceholder()->Object().SetActive(false);
  co_await _view.CloseGapAsync();
}

Task<> ColorPalettePresenter::HidePalette() {
  const CancellationToken token = _source.Restart();
  co_await _view.Hide(token, true);
  if (_selectedButton) _selectedButton->DisableSelectionFrameAsync(token).Forget();
}

}  // namespace App::PixelDrawing
