#include "App/Modes/FreeDrawing/Menu/DeleteCanvasPopup.h"

#include "App/Layout/ButtonPrefs.h"

namespace App::FreeDrawing {
namespace {

constexpr int AboveTheScreen = 10;

UI::Button& AddSideButton(UI::Canvas& screen, const std::string& name, const std::string& sprite,
                          Vec2 corner) {
  const float size = Layout::ButtonPrefs::GetSize();
  return UI::AddButton(screen, name, sprite).Size(size, size).Dock(corner).At(40, corner.y == 0 ? 40 : 0);
}

}  // namespace

void DeleteCanvasPopup::OnCreated() {
  SetDeleteModeState(false);
  _deleteButton->OnClick(*this, &DeleteCanvasPopup::HandleDelete);
  _declineButton->OnClick(*this, &DeleteCanvasPopup::HandleDecline);
  _acceptButton->OnClick(*this, &DeleteCanvasPopup::HandleAccept);
  _deleteConfirmationPopup->Closing.Add(*this, &DeleteCanvasPopup::HandleAnswer);
}

void DeleteCanvasPopup::HandleAnswer(Popups::Answer answer) {
  if (answer == Popups::Answer::Yes) OnConfirmClick();
}

void DeleteCanvasPopup::SetDeleteModeState(bool enable) {
  _deleteButton->Object().SetActive(!enable);
  _acceptButton->Object().SetActive(enable);
  _declineButton->Object().SetActive(enable);
}

void DeleteCanvasPopup::HandleDelete() {
  SetDeleteModeState(true);
  OnDeleteClick();
}

void DeleteCanvasPopup::HandleDecline() {
  SetDeleteModeState(false);
  OnDeclineClick();
}

// No takes the bin's place: pressed twice by an impatient finger, nothing has happened.
DeleteCanvasPopup& AddDeleteCanvasPopup(SceneObject& scene, UI::Canvas& screen) {
  auto& self = screen.Object().AddComponent<DeleteCanvasPopup>();
  self._deleteButton = AddSideButton(screen, "Delete", "UI/ButtonBin", UI::BottomLeft);
  self._declineButton = AddSideButton(screen, "DeclineDelete", "UI/ButtonDecline", UI::BottomLeft);
  self._acceptButton = AddSideButton(screen, "AcceptDelete", "UI/ButtonAccept", UI::Left);
  UI::Canvas& popups = UI::AddCanvas(scene, "Popups", AboveTheScreen);
  self._deleteConfirmationPopup = PaintingScreen::AddClearProgressPopup(popups);
  return self;
}

}  // namespace App::FreeDrawing
