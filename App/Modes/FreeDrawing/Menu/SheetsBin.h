#pragma once
#include "App/PaintingScreen/ClearProgress/ClearProgressPopup.h"

namespace App::FreeDrawing {

using namespace Engine;

// The bin of the menu. Pressed, it makes room for yes and no; yes leads to a window that asks once more.
class SheetsBin : public Component {
 public:
  Event<> onDeleteClick, onAcceptClick, onConfirmClick, onDeclineClick;

  Required<UI::Button> deleteButton{*this, "deleteButton"};
  Required<UI::Button> acceptButton{*this, "acceptButton"}, declineButton{*this, "declineButton"};
  Required<Popups::QuestionWindow> deleteConfirmationPopup{*this, "deleteConfirmationPopup"};

  void SetDeleteModeState(bool enable);
  void ShowConfirmPopup() { deleteConfirmationPopup->Open(); }

  void OnCreated() override;

 private:
  void HandleDelete();
  void HandleDecline();
  void HandleAccept() { onAcceptClick(); }
  void HandleAnswer(Popups::Answer answer);
};

SheetsBin& AddSheetsBin(SceneObject& scene, UI::Canvas& screen);

}  // namespace App::FreeDrawing
