#pragma once
#include "App/Modes/PageDrawing/Screen/AnimationBackdrop.h"
#include "App/Modes/PageDrawing/Screen/DrawingScreenExit.h"
#include "App/PaintingScreen/Buttons/UndoButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/Tools/Shelf/ToolSwitchService.h"

namespace App::PageDrawing {

// The screen around a character that is drawn. For each stage UpdateGUI slides in what the child can do and
// slides out the rest; the next UpdateGUI ends what still moves. The way out is DrawingScreenExit's. A
// picture that begins anew comes out of white.
class GUIManager : public Component {
 public:
  static constexpr float GlobalMusicVolume = 0.4f, AnimationStateMusicVolume = 0.45f;

  Event<> OnUndoButtonClicked;

  Required<DrawingScreenExit> exit{*this, "exit"};
  Required<Component> _animateButtonsView{*this, "_animateButtonsView"};  // touchable parts of the character
  Required<PaintingScreen::ForthButton> forthButton{*this, "forthButton"};
  Required<PaintingScreen::PrevButton> prevButton{*this, "prevButton"};
  Required<PaintingScreen::UndoButton> undoButton{*this, "undoButton"};
  Required<AnimationBackdrop> _animationBg{*this, "_animationBg"};
  Required<UI::Image> _screenBlocker{*this, "_screenBlocker"};
  Required<UI::Image> _whiteLayer{*this, "_whiteLayer"};  // over the picture, below the buttons

  void UpdateGUI();
  void ShowBackButton() { exit->ShowBackButton(); }
  void ShowPrevButton() { prevButton->Show(true); }
  void ShowClearButton() { _clearProgressService->ShowClearButton(); }
  void ShowAnimBg(bool withAnimation) {
    _animationBg->Show(_drawingContentService->AnimationBg, withAnimation);
  }
  void HideAnimBg(bool withAnimation);
  void PlaySoundOnPressed() { commonSounds->PlaySound_BackTap(); }
  void PlaySoundOnPressedUndoButton() { PlaySoundOnPressed(); }

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  Task<> ShowDrawingUIAsync(CancellationToken token);
  Task<> ShowColoringUIAsync(CancellationToken token);
  Task<> ShowAnimationUIAsync(CancellationToken token);
  Task<> WaitUnlessIn(Game::State state, CancellationToken token) const;
  void ShowUndoButton(const CancellationToken& token);
  bool IsAfter(std::initializer_list<Game::State> states) const;

  void HandleClearPressed();
  void HandleUndoClick() { OnUndoButtonClicked(); }

  Needs<const Game::IStateProvider> _stateProvider{*this};
  Needs<PaintingScreen::UndoButtonService> _undoButtonService{*this};
  Needs<PaintingScreen::ClearProgressService> _clearProgressService{*this};
  Needs<Tools::ToolSwitchService> _toolSwitcherService{*this};
  Needs<ICharacterDrawing> _gameController{*this};
  Needs<const PageDrawing::DrawingContentService> _drawingContentService{*this};
  Needs<Sounds::CommonSounds> commonSounds{*this};
  CancellationSource _animationSource;
};

}  // namespace App::PageDrawing
