#include "App/Tools/Shelf/PaintShelf.h"

#include "Core/Finally.h"

namespace App::Tools {

void PaintShelf::CustomAwake() {
  bgLayerButton->clicked.Add(*this, &PaintShelf::HideInstrumentsAndColorsPalettes);
  colorPaletteView->colorButton->clicked.Add(*this, &PaintShelf::EnableColorPalette);
  instrumentButton->onClick.Add(*this, &PaintShelf::EnableInstrumentPalette);
}

Task<> PaintShelf::EnableToolAsync(CancellationToken token, ToolsState state) {
  if (_isEnabled) co_return;
  _isEnabled = true;
  Setup(state);
  co_await ShowAsync(AnimationTime, token);
  if (token.IsCancelled()) co_return void(_isEnabled = false);  // the scene may have ended
  instrumentButton->canHandleClick = true;
}

void PaintShelf::Setup(ToolsState state) {
  SetDefaultTool(state);
  container->SetActive(true);
  shelfPaletteColors->HideAsync(Lifetime(), false).Forget();
  shelfPaletteInstrument->HideAsync(Lifetime(), false).Forget();
  shelfPaletteColors->Initialize();
  shelfPaletteInstrument->Initialize();
  shelfPaletteInstrument->Setup();
  shelfPaletteColors->Setup(*this);
  HandleInstrumentSelected();
}

Task<> PaintShelf::HideShelfAndPaletteAsync(CancellationToken token) {
  _isEnabled = false;
  instrumentButton->canHandleClick = false;
  _animationCts.Cancel();
  _animationCts = CancellationSource({Lifetime()});
  CatchTouches(false);
  co_await WhenAll({shelfPaletteColors->HideAsync(token), shelfPaletteInstrument->HideAsync(token),
                    HideAsync(AnimationTime, token)});
}

void PaintShelf::OnColorSelected() {
  _commonSounds->PlaySound_ColorTap();
  HandleInstrumentSelected();
}

void PaintShelf::HandleInstrumentSelected() {
  if (_isToolUpdating || !_tools->HasCurrentTool()) return;
  _isToolUpdating = true;
  const Finally end([this] { _isToolUpdating = false; });
  const DippedTool& tool = *_tools->CurrentTool();
  colorPaletteView->SetColorData(tool);
  instrumentButton->ChangeInstrument(tool);
  CatchTouches(false);
  shelfPaletteColors->UpdateColorsParam();
  shelfPaletteInstrument->UpdateInstrumentsImage();
  colorPaletteView->colorButton->isInteractable = tool.type != ToolType::Eraser;
}

void PaintShelf::EnableColorPalette() {
  _analyticsSender->SendButtonEvent("btn_palette");
  if (_tools->GetCurrentColorsCount() != 1)
    Toggle(*shelfPaletteColors, *shelfPaletteInstrument, *colorPaletteView);
  Pump(*colorPaletteView);
}

void PaintShelf::EnableInstrumentPalette() {
  Toggle(*shelfPaletteInstrument, *shelfPaletteColors, *instrumentButton);
  Pump(*instrumentButton);
}

void PaintShelf::Toggle(ShelfPalette& palette, ShelfPalette& other, const Component& button) {
  const bool opens = !palette.IsShown();
  _commonSounds->PlaySound_ShelfTap();
  CatchTouches(opens);
  if (!opens) return palette.HideAsync(_animationCts.Token()).Forget();
  PlayTapParticles(button);
  if (other.IsShown()) other.HideAsync(_animationCts.Token()).Forget();
  palette.ShowAsync(_animationCts.Token()).Forget();
}

void PaintShelf::HideInstrumentsAndColorsPalettes() {
  CatchTouches(false);
  for (ShelfPalette* palette : {static_cast<ShelfPalette*>(&*shelfPaletteColors),
                                static_cast<ShelfPalette*>(&*shelfPaletteInstrument)})
    if (palette->IsShown()) palette->HideAsync(_animationCts.Token()).Forget();
}

void PaintShelf::PlayTapParticles(const Component& button) {
  tapParticles->Place().SetPosition(button.Place().Position().XY());
  tapParticles->Play();
}

void PaintShelf::Pump(const Component& button) {
  SceneObject& object = button.Object();
  KillTweens(object);
  Sequence(object).Append(ScaleTo(object, 1.05f, 0.1f)).Append(ScaleTo(object, 1, 0.1f).Ease(Ease::InSine));
}

}  // namespace App::Tools
