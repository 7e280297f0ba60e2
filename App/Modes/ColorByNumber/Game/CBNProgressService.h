#pragma once
#include "App/Modes/ColorByNumber/Content/CBNSaveService.h"
#include "App/Modes/ColorByNumber/Game/Picture/ColoringObjectGenerator.h"
#include "App/Painting/Progress/SafeSave.h"
#include "Graphics/Camera.h"

namespace App::ColorByNumber {

// Keeps how far the child has come. The record is saved each time a finger is lifted, so that nothing is lost
// whatever happens; the snapshot for the picture's card when the child leaves.
class CBNProgressService : public Painting::SafeSave {
 public:
  CBNProgressService(const CBNSaveService& saveService, Camera& iconCamera,
                     const ColoringObjectGenerator& picture)
      : _saveService(saveService), _iconCamera(iconCamera), _picture(picture) {}

  void LoadProgress(const std::string& imageId);  // once the picture is there
  const CBNCardSaveData& Record() const { return _cardData; }
  CBNStateData& RecordOf(int quarter);

  void HandleClaim();
  void SaveRecord();
  void CompletePicture();
  void DeleteProgress();
  Image TakeSnapshot() const;  // without numbers

 protected:
  bool HasChanges() const override { return _isSnapshotOld; }
  Task<> Save() override;
  void NoteUnsaved() override { _isRecordOld = _isSnapshotOld = true; }

 private:
  const CBNSaveService& _saveService;
  Camera& _iconCamera;
  const ColoringObjectGenerator& _picture;
  CBNCardSaveData _cardData;
  bool _isRecordOld = false, _isSnapshotOld = false;
};

}  // namespace App::ColorByNumber
