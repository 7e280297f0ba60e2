#pragma once
#include "App/PaintingScreen/ClearProgress/ClearButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressPopup.h"

namespace App::PaintingScreen {

// The bin button, its question, and word to the game when the child means it.
class ClearProgressService : public Tracked, public IInitializable, public IDisposable {
 public:
  Event<> OnClearPressed;

  ClearProgressService(ClearButton& clearButton, ClearProgressPopup& popup);

  void ShowClearButton() { _clearButton.Show(true); }
  void HideClearButton() { _clearButton.Hide(true); }

  void Initialize() override;
  virtual void OpenPopup() { _popup.Show(); }
  void ClosePopup() { _popup.Hide(); }
  void ClearProgress();
  void Dispose() override;

 private:
  ClearButton& _clearButton;
  ClearProgressPopup& _popup;
};

void BindClearProgressService(Scope::Builder& builder, ClearButton& clearButton,
                              ClearProgressPopup& clearProgressPopup);

}  // namespace App::PaintingScreen
