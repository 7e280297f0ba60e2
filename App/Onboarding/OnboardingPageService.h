#pragma once
#include "App/Analytics/Attribution/AttributionService.h"
#include "App/Analytics/StatServer/StatServerSender.h"
#include "App/Onboarding/OnboardingSkipService.h"
#include "App/Onboarding/Pages/Page.h"
#include "App/Onboarding/RotateScreenService.h"
#include "App/ParentalGate/SumGate.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/MusicService.h"

namespace App::Onboarding {

// Leads through the onboarding.
//
// 1. Behind the loading screen that is still up, phones are turned upright and tablets sideways.
// 2. The first page appears, with the menu's music.
// 3. Whenever a page is done, the next one slides in and pushes it out.
// 4. After the last one, or when the parent skips the rest, the screen is turned back behind the loading
//    screen and the mode menu opens.
class OnboardingPageService : public Tracked, public IInitializable, public IAsyncStartable {
 public:
  OnboardingPageService(All<Page> pages, RotateScreenService& rotateScreenService,
                        ParentalGate::SumGate* sumGate,
                        SceneTransition::SceneTransitionService& sceneTransitionService,
                        OnboardingSkipService& onboardingSkipService, Sounds::MusicService& musicService,
                        Analytics::StatServer::StatServerSender& analyticsSender,
                        Analytics::AttributionAnalyticsService& analyticsTracker);

  void Initialize() override;
  Task<> StartAsync(CancellationToken token) override;
  // Ends the onboarding. Further calls do nothing, unless the change of scene was refused.
  void LoadNextScene();

 private:
  Task<> TurnScreen();
  Task<> TurnTo(ScreenOrientation orientation, ParentalGate::GateOrientation gate);
  void InitializePages();
  Task<> Advance(std::size_t page);
  Task<> ReturnToMenu();

  All<Page> _pages;
  RotateScreenService& _rotateScreenService;
  ParentalGate::SumGate* _sumGate;
  SceneTransition::SceneTransitionService& _sceneTransitionService;
  OnboardingSkipService& _onboardingSkipService;
  Sounds::MusicService& _musicService;
  Analytics::StatServer::StatServerSender& _analyticsSender;
  Analytics::AttributionAnalyticsService& _analyticsTracker;
  CancellationToken _token;
  Task<> _turning;
  bool _isLeaving = false;
};

}  // namespace App::Onboarding
