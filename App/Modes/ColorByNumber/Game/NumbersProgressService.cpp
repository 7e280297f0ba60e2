#include "App/Modes/ColorByNumber/Game/NumbersProgressService.h"

#include "App/Painting/Progress/TakePhoto.h"
#include "App/Shell/SavedPaintFlag.h"
#include "Core/Finally.h"

namespace App::ColorByNumber {

// If the app was ended in the middle of an unfinished picture, its snapshot may be older than its record.
void NumbersProgressService::LoadProgress(const std::string& imageId) {
  _cardData = _saveService.LoadImage(imageId);
  _picture.Picture().SetData(_cardData);
  _isSnapshotOld = _cardData.isStartPainting && !_cardData.isFullyPainted;
  _saveService.SaveImage(_cardData).Forget();
}

SavedQuarter& NumbersProgressService::RecordOf(int quarter) {
  return *std::ranges::find(_cardData.quarters, quarter, &SavedQuarter::index);
}

void NumbersProgressService::HandleClaim() {
  _cardData.isStartPainting = _isRecordOld = _isSnapshotOld = true;
}

void NumbersProgressService::SaveRecord() {
  if (std::exchange(_isRecordOld, false)) _saveService.SaveImage(_cardData).Forget();
}

void NumbersProgressService::CompletePicture() {
  _cardData.isFullyPainted = true;
  _saveService.SaveImage(_cardData).Forget();
}

void NumbersProgressService::DeleteProgress() {
  _picture.Picture().Restart();
  _cardData.isFullyPainted = _cardData.isStartPainting = false;
  for (SavedQuarter& saved : _cardData.quarters) saved.isCompleted = false;
  _isRecordOld = _isSnapshotOld = false;
  _saveService.SaveImage(_cardData, Image()).Forget();
}

Image NumbersProgressService::TakeSnapshot() const {
  NumbersPicture& picture = _picture.Picture();
  picture.ShowPlain(true);
  const Finally back([&] { picture.ShowPlain(false); });
  return Painting::TakeIconOf(picture.Object(), _iconCamera);
}

Task<> NumbersProgressService::Save() {
  _isRecordOld = _isSnapshotOld = false;
  SavedPaintFlag::IsPaintSaved() = true;
  co_await _saveService.SaveImage(_cardData, _cardData.isStartPainting ? TakeSnapshot() : Image());
}

}  // namespace App::ColorByNumber
