#pragma once
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

// Covers a game while it changes.
class TransitionView : public Component {
 public:
  Required<UI::CanvasGroup> _container{*this, "_container"};
  Required<UI::Image> _transitionImage{*this, "_transitionImage"};
  float _fadeInDuration = 1, _fadeOutDuration = 1;

  void Show() { Cover(1); }
  Task<> ShowAsync(CancellationToken token) {
    Cover(0);
    co_await UI::FadeTo(*_transitionImage, 1, _fadeInDuration).End(token);
  }
  Task<> HideAsync(CancellationToken token) {
    _transitionImage->SetAlpha(1);
    if (co_await UI::FadeTo(*_transitionImage, 0, _fadeOutDuration).End(token))
      _container->Object().SetActive(false);
  }

 private:
  void Cover(float alpha) {
    _container->Object().SetActive(true);
    _transitionImage->SetAlpha(alpha);
  }
};

}  // namespace Workshop
