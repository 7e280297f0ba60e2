#include "Workshop/OlderDownloads/MenuItemController.h"

#include "Core/Finally.h"
#include "Core/LowerCase.h"
#include "Motion/Tween.h"
#include "Workshop/OlderDownloads/AssetBundleManager.h"
#include "Workshop/Transitions/SceneTransition.h"

namespace Workshop {

using namespace Engine;

namespace {

constexpr float SecondsToFill = 5;

void Open(const std::string& scene) {
  SceneTransition::_instance().LoadSceneWithTransition(scene, false, 1, Black);
}

}  // namespace

void MenuItemController::OnStart() {
  const SceneObject* parent = Object().Parent();
  const bool isSmall = parent && parent->Name() == "IconsMiniGames";
  if (progressBarTemplate) progressBar.Create(Object(), progressBarTemplate, isSmall ? 0.5f : 1);
}

void MenuItemController::DownloadContent() {
  nameOfDownloadingScene = LowerCase(nameOfDownloadingScene);
  if (!_isDownloading) DownloadAndOpen().Forget();
}

Task<> MenuItemController::DownloadAndOpen() {
  _isDownloading = true;
  const Finally end([this] { _isDownloading = false; });
  const bool isCached = AssetBundleManager::IsBundleDownloaded(nameOfDownloadingScene);
  const auto show = [self = Ref(*this)](float share) {
    if (self) self->progressBar.Show(share);
  };
  const auto bundle = co_await AssetBundleManager::DownloadBundle(nameOfDownloadingScene, show);
  if (!bundle) co_return;
  if (!isCached) co_await FillUp();
  Lifetime().ThrowIfCancelled();
  const auto scenes = AssetBundleManager::ScenesOf(*bundle);
  if (!scenes.empty()) Open(scenes.front());
}

Task<> MenuItemController::FillUp() {
  const Ref<UI::Image> filled = progressBar.Filled();
  if (!filled) co_return;
  const auto get = [filled] { return filled->fillAmount; };
  const auto set = [filled](float share) { filled->fillAmount = share; };
  co_await Animate(*filled, get, set, 1.0f, (1 - filled->fillAmount) * SecondsToFill).End(Lifetime());
}

void MenuItemController::LoadScene(const std::string& nameOfScene) {
  const auto bundle = AssetBundleManager::ActiveAssetBundle();
  if (!bundle) return;
  for (const std::string& scene : AssetBundleManager::ScenesOf(*bundle))
    if (LowerCase(scene).find(LowerCase(nameOfScene)) != std::string::npos) Open(scene);
}

}  // namespace Workshop
