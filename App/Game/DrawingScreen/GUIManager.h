#pragma once
#include "App/CanvasModes/ClearProgress/ClearProgressService.h"
#include "App/Game/Buttons/UndoButton.h"
#include "App/Game/DrawingScreen/AnimationBackdrop.h"
#include "App/Game/DrawingScreen/DrawingScreenExit.h"
#include "App/Tools/Shelf/ToolSwitchService.h"

namespace App::Game {

// The screen around a character that is drawn. For each stage UpdateGUI slides in what the child can do and
// slides out the rest; the next UpdateGUI ends what still moves. The way out is DrawingScreenExit's.
class GUIManager : public Component {
 public:
  static constexpr float GlobalMusicVolume = 0.4f, AnimationStateMusicVolume = 0.45f;

  Event<> OnUndoButtonClicked;

  Required<DrawingScreenExit> exit{*this, "exit"};
  Required<Component> _animateButtonsView{*this, "_animateButtonsView"};  // touchable parts of the character
  Required<ForthButton> forthButton{*this, "forthButton"};
  Required<PrevButton> prevButton{*this, "prevButton"};
  Required<UndoButton> undoButton{*this, "undoButton"};
  Required<AnimationBackdrop> _animationBg{*this, "_animationBg"};
  Required<UI::Image> _screenBlocker{*this, "_screenBlocker"};

  void Inject(const IStateProvider& stateProvider, UndoButtonService& undoButtonService,
              CanvasModes::ClearProgressService& clearProgressService,
              Tools::ToolSwitchService& toolSwitcherService, ICharacterDrawing& gameController,
              const PageDrawing::DrawingContentService& drawingContentService,
              Sounds::CommonSounds& commonSounds);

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
  Task<> WaitUnlessIn(State state, CancellationToken token) const;
  void ShowUndoButton(const CancellationToken& token);
  bool IsAfter(std::initializer_list<State> states) const;

  void HandleClearPressed();
  void HandleUndoClick() { OnUndoButtonClicked(); }

  const IStateProvider* _stateProvider = nullptr;
  UndoButtonService* _undoButtonService = nullptr;
  CanvasModes::ClearProgressService* _clearProgressService = nullptr;
  Tools::ToolSwitchService* _toolSwitcherService = nullptr;
  ICharacterDrawing* _gameController = nullptr;
  const PageDrawing::DrawingContentService* _drawingContentService = nullptr;
  Sounds::CommonSounds* commonSounds = nullptr;
  CancellationSource _animationSource;
};

}  // namespace App::Game
