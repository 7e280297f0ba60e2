#pragma once
#include "App/PaintingScreen/ClearProgress/ClearProgressPopup.h"

namespace App::FreeDrawing {

using namespace Engine;

// The bin of the menu. Pressed, it makes room for yes and no; yes leads to the question with the bin that
// swallows paper.
class DeleteCanvasPopup : public Component {
 public:
  Event<> OnDeleteClick, OnAcceptClick, OnConfirmClick, OnDeclineClick;

  Required<UI::Button> _deleteButton{*this, "_deleteButton"};
  Required<UI::Button> _acceptButton{*this, "_acceptButton"}, _declineButton{*this, "_declineButton"};
  Required<Popups::QuestionWindow> _deleteConfirmationPopup{*this, "_deleteConfirmationPopup"};

  void SetDeleteModeState(bool enable);
  void ShowConfirmPopup() { _deleteConfirmationPopup->Open(); }

  void OnCreated() override;

 private:
  void HandleDelete();
  void HandleDecline();
  void HandleAccept() { OnAcceptClick(); }
  void HandleAnswer(Popups::Answer answer);
};

DeleteCanvasPopup& AddDeleteCanvasPopup(SceneObject& scene, UI::Canvas& screen);

}  // namespace App::FreeDrawing
