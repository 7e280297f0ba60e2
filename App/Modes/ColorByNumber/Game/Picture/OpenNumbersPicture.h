#pragma once
#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"
#include "App/Modes/ColorByNumber/Game/Picture/NumbersPicture.h"

namespace App::ColorByNumber {

// The picture that the child chose, while the game is open.
class OpenNumbersPicture : public Tracked, public IDisposable {
 public:
  explicit OpenNumbersPicture(const ChosenNumbers& chosen) : _chosen(chosen) {}

  Task<> LoadPicture(SceneObject& parent, CancellationToken token);
  std::string FileName() const { return _chosen.FileName(); }
  NumbersPicture& Picture() const { return *_numbersPicture; }
  void Dispose() override;

 private:
  const ChosenNumbers& _chosen;
  Ref<NumbersPicture> _numbersPicture;
};

}  // namespace App::ColorByNumber
