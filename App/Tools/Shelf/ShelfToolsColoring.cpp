#include "App/Tools/Shelf/ShelfToolsColoring.h"

#include "Core/Finally.h"

namespace App::Tools {

void ShelfToolsColoring::CustomAwake() {
  BgLayerButton->Clicked.Add(*this, &ShelfToolsColoring::OnBgLayerPressed);
  ColorPaletteView->ColorButton->Clicked.Add(*this, &ShelfToolsColoring::EnableColorPalette);
  instrumentButton->OnClick.Add(*this, &ShelfToolsColoring::EnableInstrumentPalette);
  if (undoButton) undoButton->Clicked.Add(*this, &ShelfToolsColoring::HideInstrumentsAndColorsPalettes);
}

Task<> ShelfToolsColoring::EnableToolAsync(CancellationToken token, ToolsState state) {
  if (_isEnabled) co_return;
  _isEnabled = true;
  Setup(state);
  co_await ShowAsync(AnimationTime, token);
  if (token.IsCancelled()) co_return void(_isEnabled = false);  // the scene may have ended
  instrumentButton->canHandleClick = true;
}

void ShelfToolsColoring::Setup(ToolsState state) {
  SetDefaultTool(state);
  container->SetActive(true);
  ShelfPaletteColors->HideAsync(Lifetime(), false).Forget();
  shelfPaletteInstrument->HideAsync(Lifetime(), false).Forget();
  ShelfPaletteColors->Initialize();
  shelfPaletteInstrument->Initialize();
  shelfPaletteInstrument->Setup();
  ShelfPaletteColors->Setup(*this);
  HandleInstrumentSelected();
}

Task<> ShelfToolsColoring::HideShelfAndPaletteAsync(CancellationToken token) {
  _isEnabled = false;
  instrumentButton->canHandleClick = false;
  _animationCts.Cancel();
  _animationCts = CancellationSource({Lifetime()});
  CatchTouches(false);
  co_await WhenAll({ShelfPaletteColors->HideAsync(token), shelfPaletteInstrument->HideAsync(token),
                    HideAsync(AnimationTime, token)});
}

void ShelfToolsColoring::OnColorSelected() {
  _commonSounds->PlaySound_ColorTap();
  HandleInstrumentSelected();
}

void ShelfToolsColoring::HandleInstrumentSelected() {
  if (_isToolUpdating || !_tools->HasCurrentTool()) return;
  _isToolUpdating = true;
  const Finally end([this] { _isToolUpdating = false; });
  const DippedTool& tool = *_tools->CurrentTool();
  ColorPaletteView->SetColorData(tool);
  instrumentButton->ChangeInstrument(tool);
  CatchTouches(false);
  ShelfPaletteColors->UpdateColorsParam();
  shelfPaletteInstrument->UpdateInstrumentsImage();
  ColorPaletteView->ColorButton->isInteractable = tool.type != ToolType::Eraser;
}

void ShelfToolsColoring::EnableColorPalette() {
  _analyticsSender->SendButtonEvent("btn_palette");
  if (_tools->GetCurrentColorsCount() != 1)
    Toggle(*ShelfPaletteColors, *shelfPaletteInstrument, *ColorPaletteView);
  Pump(*ColorPaletteView);
}

void ShelfToolsColoring::EnableInstrumentPalette() {
  Toggle(*shelfPaletteInstrument, *ShelfPaletteColors, *instrumentButton);
  Pump(*instrumentButton);
}

void ShelfToolsColoring::Toggle(ShelfPalette& palette, ShelfPalette& other, const Component& button) {
  const bool opens = !palette.IsShown();
  _commonSounds->PlaySound_ShelfTap();
  CatchTouches(opens);
  if (!opens) return palette.HideAsync(_animationCts.Token()).Forget();
  PlayTapParticles(button);
  if (other.IsShown()) other.HideAsync(_animationCts.Token()).Forget();
  palette.ShowAsync(_animationCts.Token()).Forget();
}

void ShelfToolsColoring::OnBgLayerPressed() {
  CatchTouches(false);
  HideInstrumentsAndColorsPalettes();
}

void ShelfToolsColoring::HideInstrumentsAndColorsPalettes() {
  for (ShelfPalette* palette : {static_cast<ShelfPalette*>(&*ShelfPaletteColors),
                                static_cast<ShelfPalette*>(&*shelfPaletteInstrument)})
    if (palette->IsShown()) palette->HideAsync(_animationCts.Token()).Forget();
}

void ShelfToolsColoring::PlayTapParticles(const Component& button) {
  tapParticles->Place().SetPosition(button.Place().Position().XY());
  tapParticles->Play();
}

void ShelfToolsColoring::Pump(const Component& button) {
  SceneObject& object = button.Object();
  KillTweens(object);
  Sequence(object).Append(ScaleTo(object, 1.05f, 0.1f)).Append(ScaleTo(object, 1, 0.1f).Ease(Ease::InSine));
}

}  // namespace App::Tools
