#include "App/Onboarding/OnboardingScene.h"

#include "App/Onboarding/Layout/OnboardingLayout.h"
#include "App/Onboarding/OnboardingServices.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace App::Onboarding {
namespace {

void BuildOnboarding(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  auto& scope = scene.AddComponent<OnboardingServices>();
  scope.onboardingViewPhone = BuildOnboardingView(scene.AddChild("Phone"), PhoneLayout);
  scope.onboardingViewTablet = BuildOnboardingView(scene.AddChild("Tablet"), TabletLayout);
  scene.AddScope([&scope](Scope::Builder& builder) { scope.Configure(builder); });
}

}  // namespace

void DefineOnboarding() { Scenes::Current().Define("Onboarding", BuildOnboarding); }

}  // namespace App::Onboarding
