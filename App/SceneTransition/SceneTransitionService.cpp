#include "App/SceneTransition/SceneTransitionService.h"

#include "Async/Waits.h"
#include "Core/Finally.h"
#include "Core/Log.h"
#include "Graphics/ArrivingTextures.h"

namespace App::SceneTransition {

Task<bool> SceneTransitionService::LoadScene(std::string sceneName, const LoadingScreenConfig* config,
                                             TaskGetter preloadTaskGetter, LoadSceneMode loadSceneMode) {
  return ShowLoadingScreen([=, this] { return ChangeScene(sceneName, preloadTaskGetter, loadSceneMode); },
                           config);
}

Task<bool> SceneTransitionService::ShowLoadingScreen(TaskGetter taskGetter,
                                                     const LoadingScreenConfig* config) {
  if (_isLoadingScreenActive) {
    Log::Warning("Loading Screen already active");
    co_return false;
  }
  _isLoadingScreenActive = true;
  SetActiveRaycastBlocker(true);
  const Finally release([this] {
    SetActiveRaycastBlocker(false);
    _isLoadingScreenActive = false;
  });
  const Ref<LoadingScreen> screen = GetLoadingScreen(config ? *config : DefaultLoadingScreenConfig());
  co_await screen->Show();
  std::exception_ptr failure;
  try {
    co_await taskGetter();
    co_await ArrivingTextures::Current().UntilWantedOnesAreThere();
  } catch (...) {
    failure = std::current_exception();
  }
  if (screen) co_await screen->Hide();  // it may have gone with the app
  if (failure) std::rethrow_exception(failure);
  co_return true;
}

Task<> SceneTransitionService::ChangeScene(std::string sceneName, TaskGetter preloadTaskGetter,
                                           LoadSceneMode mode) {
  const Finally forgetTasks([this] { _postLoadTasks.clear(); });
  if (preloadTaskGetter) co_await preloadTaskGetter();
  const std::exception_ptr failure = co_await TryToLoad(sceneName, mode);
  if (Scenes::Current().ActiveName().empty()) co_await GoHome();
  co_await AwaitPostLoadTasks();
  if (failure) std::rethrow_exception(failure);
}

Task<std::exception_ptr> SceneTransitionService::TryToLoad(std::string sceneName, LoadSceneMode mode) {
  try {
    co_await Scenes::Current().Load(sceneName, mode);
  } catch (const Cancelled&) {
    throw;
  } catch (...) {
    co_return std::current_exception();
  }
  co_return nullptr;
}

Task<> SceneTransitionService::GoHome() {
  while (const std::exception_ptr failure = co_await TryToLoad(_settings.homeScene)) {
    Log::Exception(failure, "loading " + _settings.homeScene);
    co_await ReportFailure();
  }
}

Task<> SceneTransitionService::ReportFailure() {
  if (_settings.reportFailure) co_return co_await _settings.reportFailure();
  co_await Delay(1);
}

Task<> SceneTransitionService::AwaitPostLoadTasks() {
  co_await NextFrame();
  while (!_postLoadTasks.empty()) {
    std::vector<Task<>> tasks;
    for (const Task<>& task : std::exchange(_postLoadTasks, {})) tasks.push_back(UnlessCancelled(task));
    co_await WhenAll(tasks);
  }
}

Task<> SceneTransitionService::UnlessCancelled(Task<> task) {
  try {
    co_await task;
  } catch (const Cancelled&) {  // it went with its scene: nothing to wait for
  }
}

void RegisterSceneTransitionService(Scope::Builder& builder, ProjectSceneTransitionSettings& settings,
                                    Toolkit::RaycastBlocker& raycastBlocker,
                                    SceneObject& loadingScreensParent) {
  builder.RegisterInstance(settings);
  builder.Register<LoadingScreenLoader>().With(Ref<SceneObject>(loadingScreensParent));
  builder.Register<SceneTransitionService>().With(Ref<Toolkit::RaycastBlocker>(raycastBlocker));
}

}  // namespace App::SceneTransition
