#include "Workshop/Transitions/SceneTransition.h"

#include "Async/Waits.h"
#include "Audio/SoundEvent.h"
#include "Core/Finally.h"
#include "Core/Log.h"
#include "Core/Run.h"
#include "Scene/Layers.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

namespace {

constexpr const char* Template = "SceneTransitionCanvas";
constexpr int AboveAllOthers = 9999;
constexpr float WaitTaskDuration = 0.1f;

struct Holder {
  Ref<SceneTransition> instance;
};

}  // namespace

void SceneTransition::Build(SceneObject& canvas) {
  canvas.SetLayer(Layer::UI);
  canvas.AddComponent<UI::Canvas>();
  canvas.AddComponent<SceneTransition>();
  UI::AddImage(canvas, "Image").Color(Clear).Untouchable().Stretch();
}

SceneTransition& SceneTransition::_instance() {
  auto& instance = OfRun<Holder>().instance;
  if (instance) return *instance;
  Templates& templates = Templates::Current();
  if (!templates.IsDefined(Template)) templates.Define(Template, Build);
  SceneObject& canvas = templates.Instantiate(Template, Scenes::Current().Persistent());
  canvas.SetName("[Scene Transition Controller]");
  instance = canvas.Get<SceneTransition>();
  return *instance;
}

void SceneTransition::OnCreated() {
  try {
    _soundTransition = Audio::Current().Clip("Sounds/scene_transition");
  } catch (const Failure&) {
    Log::Warning(
        "There's no scene_transition sound in Resources folder. It's ok if it's done intentionally.");
  }
}

void SceneTransition::OnStart() {
  OfRun<Holder>().instance = *this;
  Object().Get<UI::Canvas>().Order(AboveAllOthers);
  Scenes::Current().KeepAcrossScenes(Object());
  const Color colors[] = {Clear, White.WithAlpha(0), originColor};
  if (UI::Image* cover = ImageForTransition()) cover->SetColor(colors[int(originColorToFade)]);
  SetPreviousSceneName();
}

UI::Image* SceneTransition::ImageForTransition() const {
  const SceneObject* cover = IsAlive() ? Object().FindChild("Image") : nullptr;
  return cover ? cover->GetComponent<UI::Image>() : nullptr;
}

void SceneTransition::SetRaycastTarget(bool on) const {
  if (UI::Image* cover = ImageForTransition()) cover->isTouchable = on;
}

void SceneTransition::SetPreviousSceneName() { previousSceneName = Scenes::Current().ActiveName(); }

void SceneTransition::PlayTransitionSound() const { SoundEvent(_soundTransition).Play(); }

void SceneTransition::Cover(std::optional<Color> color) const {
  PlayTransitionSound();
  SetRaycastTarget(true);
  if (UI::Image* cover = ImageForTransition()) cover->SetColor(color.value_or(White).WithAlpha(0));
}

void SceneTransition::Uncover() const {
  UI::Image* cover = ImageForTransition();
  if (!cover) return;
  KillTweens(*cover);
  cover->SetAlpha(0);
  cover->isTouchable = false;
}

Task<> SceneTransition::FadeOnly(float to, float seconds, CancellationToken token) {
  if (UI::Image* cover = ImageForTransition()) co_await UI::FadeTo(*cover, to, seconds).End(token);
  token.ThrowIfCancelled();
}

Task<> SceneTransition::FadeAsync(float to, float duration, CancellationToken token) {
  fadeStarted(to);
  co_await FadeOnly(to, duration / 2, token);
  co_await Delay(duration / 2, token);
  fadeEnded(to);
}

void SceneTransition::LoadScene(const std::string& nameOfScene) {
  SetPreviousSceneName();
  Scenes::Current().Load(nameOfScene).Forget();
}

void SceneTransition::LoadSceneWithTransition(const std::string& nameOfScene, bool transparent,
                                              float duration, std::optional<Color> transitionColor) {
  Cover(transitionColor);
  ChangeWithoutPauses(nameOfScene, transparent ? 0 : 1, duration / 2).Forget();
}

Task<> SceneTransition::ChangeWithoutPauses(std::string nameOfScene, float alpha, float half) {
  const Finally uncover([this] { Uncover(); });
  co_await FadeOnly(alpha, half);
  SetPreviousSceneName();
  co_await Scenes::Current().Load(nameOfScene);
  co_await FadeOnly(0, half);
}

Task<> SceneTransition::CoverAndFadeIn(float duration, std::optional<Color> color) {
  Cover(color);
  co_await FadeIn(duration / 2);
}

Task<> SceneTransition::ChangeAndFadeOut(Operation change, float duration) {
  const Finally uncover([this] { Uncover(); });
  SetPreviousSceneName();
  SetRaycastTarget(true);
  co_await change();
  co_await FadeOut(duration / 2);
}

Task<> SceneTransition::LoadSceneAsyncWithTransition(std::string nameOfScene, float duration,
                                                     std::optional<Color> transitionColor) {
  const Finally uncover([this] { Uncover(); });
  co_await CoverAndFadeIn(duration, transitionColor);
  co_await LoadSceneAsync(nameOfScene, duration);
}

Task<> SceneTransition::LoadAdditiveSceneAsyncWithTransition(std::string nameOfScene, float duration,
                                                             std::optional<Color> transitionColor,
                                                             Delegate<> actionWhenComplete) {
  const Finally uncover([this] { Uncover(); });
  co_await CoverAndFadeIn(duration, transitionColor);
  co_await LoadAdditiveSceneAsync(nameOfScene, duration);
  actionWhenComplete();
}

Task<> SceneTransition::UnloadAdditiveSceneAsyncWithTransition(std::string nameOfScene, float duration,
                                                               std::optional<Color> transitionColor,
                                                               Delegate<> actionWhenComplete) {
  const Finally uncover([this] { Uncover(); });
  co_await CoverAndFadeIn(duration, transitionColor);
  co_await UnloadSceneAsync(nameOfScene, duration);
  actionWhenComplete();
}

Task<> SceneTransition::LoadSceneAsync(std::string nameOfScene, float duration) {
  return ChangeAndFadeOut([=] { return Scenes::Current().Load(nameOfScene); }, duration);
}

Task<> SceneTransition::LoadAdditiveSceneAsync(std::string nameOfScene, float duration) {
  return ChangeAndFadeOut([=] { return Scenes::Current().Load(nameOfScene, LoadSceneMode::Additive); },
                          duration);
}

Task<> SceneTransition::UnloadSceneAsync(std::string nameOfScene, float duration) {
  return ChangeAndFadeOut([=] { return Scenes::Current().Unload(nameOfScene); }, duration);
}

Task<> SceneTransition::LoadSceneAsyncTransitionIn(std::string nameOfScene, float duration, bool saveBack,
                                                   std::function<void()> onEnd, CancellationToken token) {
  if (!ImageForTransition()) co_return co_await Scenes::Current().Load(nameOfScene);
  try {
    SetRaycastTarget(true);
    co_await FadeIn(duration / 2, token);
    if (saveBack) SetPreviousSceneName();
    Log::Info(nameOfScene);
    co_await Scenes::Current().Load(nameOfScene);
  } catch (...) {
    Uncover();
    throw;
  }
  if (onEnd) onEnd();
}

Task<> SceneTransition::TransitionOut(float duration, std::function<void()> callBackEnd) {
  {
    const Finally uncover([this] { Uncover(); });
    co_await FadeOnly(0, duration / 2);
    co_await Delay(duration / 2);
  }
  if (callBackEnd) callBackEnd();
}

Task<> SceneTransition::TransitionFadeInOut() {
  constexpr float Half = 0.5f;
  const Finally uncover([this] { Uncover(); });
  SetRaycastTarget(true);
  co_await FadeOnly(1, Half);
  co_await FadeOnly(0, Half);
}

Task<> SceneTransition::Run(Operations& operations) {
  std::vector<Task<>> tasks;
  for (LazyTask<>& operation : operations) tasks.push_back(operation.Get());
  return WhenAll(std::move(tasks));
}

Task<> SceneTransition::LoadSceneWithOperationsAsync(std::string nameOfScene,
                                                     CancellationToken cancellationToken, float duration,
                                                     std::optional<Color> transitionColor) {
  const Finally end([this] {
    _preLoadTasks.clear();
    _postLoadTasks.clear();
    Uncover();
  });
  Cover(transitionColor);
  co_await FadeIn(duration / 2, cancellationToken);
  SetPreviousSceneName();
  co_await Run(_preLoadTasks);
  co_await Scenes::Current().Load(nameOfScene);
  co_await Delay(WaitTaskDuration, cancellationToken);
  co_await Run(_postLoadTasks);
  co_await FadeOut(duration / 2, cancellationToken);
}

}  // namespace Workshop
