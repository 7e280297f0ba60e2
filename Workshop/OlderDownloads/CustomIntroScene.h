#pragma once
#include "Workshop/OlderDownloads/PlainIntro.h"
#include "Workshop/OlderDownloads/ProgressBar.h"

namespace Workshop {

// An intro for an app whose content comes as one bundle:
// 1. The animation plays.
// 2. The product's bundle is downloaded, with a progress bar unless it is on the device.
// 3. The next scene is opened, also when there is no bundle to be had: nobody stays in the intro for good.
class CustomIntroScene : public PlainIntro {
 public:
  Ref<SceneObject> canvasGo;
  SceneObject::Builder progressBarTemplate;
  ProgressBar progressBar;

  void OnIntroTriggered(TrackEntry& trackEntry);

 protected:
  void StartGame() override;
  Task<> SetAnimation() override;

 private:
  Task<> DownloadProduct();
};

}  // namespace Workshop
