#pragma once
#include "App/SceneTransition/SceneTransitionService.h"
#include "Workshop/Bench.h"
#include "Workshop/Samples/BackButtonHandlerExample.h"
#include "Workshop/Transitions/SceneTransition.h"

// How scenes are changed.
namespace Workshop {

using App::SceneTransition::SceneTransitionService;

class SceneReference : public Component {
 public:
  std::string sceneName;
};

// Leads to the scene that the reference names, by its button and also by the back key.
class LoadSceneButtonExample : public Component, public FinishesItsFlows {
 public:
  Required<UI::Button> button{*this, "button"};
  Required<SceneReference> sceneReference{*this, "sceneReference"};
  Ref<BackButtonHandlerExample> backButtonHandler;

  void OnCreated() override;

 private:
  void Load() { LoadAsync().Forget(); }
  Task<> LoadAsync();

  Needs<SceneTransitionService> _sceneTransitionService{*this};
};

// Keeps the loading screen up for a second more.
class PostLoadTaskExample : public Component {
 public:
  void OnCreated() override;

 private:
  Task<> Wait();
  Needs<SceneTransitionService> _sceneTransitionService{*this};
};

// A picture gets another colour behind the loading screen.
class ShowLoadingScreenExample : public Component {
 public:
  enum class ExampleType { Action, Task };

  Required<UI::Button> button{*this, "button"};
  Required<UI::Image> image{*this, "image"};
  ExampleType exampleType = ExampleType::Action;

  void OnCreated() override { button->OnClick(*this, &ShowLoadingScreenExample::Show); }
  void Show();

 private:
  void SetRandomColor();
  Task<> WaitAndSetRandomColor();

  Needs<SceneTransitionService> _sceneTransitionService{*this};
};

// The services that an app needs to change scenes, on an object that outlives them all:
// object.AddScope([&scope](Scope::Builder& builder) { scope.Configure(builder); }).
class SceneTransitionLifetimeScopeExample : public Component {
 public:
  App::SceneTransition::ProjectSceneTransitionSettings settings;
  Required<Toolkit::RaycastBlocker> raycastBlocker{*this, "raycastBlocker"};
  Required<SceneObject> loadingScreensParent{*this, "loadingScreensParent"};

  void Configure(Scope::Builder& builder);
  void OnCreated() override;
};

// A button to the scene of pixel pictures.
class LoadPixelDrawing : public Component {
 public:
  static constexpr const char* SCENE_NAME = "PixelDrawing";

  Required<UI::Button> loadButton{*this, "loadButton"};

  void LoadScene();
  void OnStart() override { loadButton->OnClick(*this, &LoadPixelDrawing::LoadScene); }

 private:
  Needs<SceneTransitionService> _sceneLoader{*this};
};

// For code that knows only the older transition: plays its sound, but shows the app's loading screen.
class DoodleSheetsSceneTransition : public Workshop::SceneTransition {
 public:
  Task<> LoadSceneAsyncWithTransition(std::string nameOfScene, float duration = 1,
                                      std::optional<Color> transitionColor = {});

 private:
  Needs<SceneTransitionService> _sceneTransitionService{*this};
};

void BuildSceneChanges(SceneObject& scene, UI::Canvas& canvas);
void DefineScenesToChangeTo();

}  // namespace Workshop
