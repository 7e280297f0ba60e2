#include "Workshop/OlderDownloads/CustomIntroScene.h"

#include "Assets/SettingsAssets.h"
#include "Async/Waits.h"
#include "Workshop/OlderDownloads/AssetBundleManager.h"
#include "Workshop/OlderDownloads/BundlesController.h"
#include "Workshop/Transitions/SceneTransition.h"

namespace Workshop {

void CustomIntroScene::StartGame() {
  if (canvasGo && progressBarTemplate) progressBar.Create(*canvasGo, progressBarTemplate);
}

Task<> CustomIntroScene::SetAnimation() {
  figure = co_await CreateAnimation();
  figure->State().userEvent.Add(*this, &CustomIntroScene::OnUserDefinedEvent);
  figure->State().completed.Add(*this, &CustomIntroScene::OnIntroTriggered);
  figure->State().SetAnimation(1, "intro", false);
  SoundNamed("bg").Play();
  co_await NextFrame(Lifetime());
}

void CustomIntroScene::OnIntroTriggered(TrackEntry&) { DownloadProduct().Forget(); }

Task<> CustomIntroScene::DownloadProduct() {
  const std::string& product = SettingsAssets::Get<BundlesController>("BundlesController").productName;
  const auto show = [self = Ref(*this)](float share) {
    if (self) self->progressBar.Show(share);
  };
  if (!co_await AssetBundleManager::DownloadBundle(product, show)) Log::Info("Download failed");
  Lifetime().ThrowIfCancelled();
  co_await SceneTransition::_instance().LoadSceneAsyncWithTransition(sceneToLoad, 1);
}

}  // namespace Workshop
