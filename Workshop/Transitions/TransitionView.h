#pragma once
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

// Covers a game while it changes.
class TransitionView : public Component {
 public:
  Required<UI::CanvasGroup> container{*this, "container"};
  Required<UI::Image> transitionImage{*this, "transitionImage"};
  float fadeInDuration = 1, fadeOutDuration = 1;

  void Show() { Cover(1); }
  Task<> ShowAsync(CancellationToken token) {
    Cover(0);
    co_await UI::FadeTo(*transitionImage, 1, fadeInDuration).End(token);
  }
  Task<> HideAsync(CancellationToken token) {
    transitionImage->SetAlpha(1);
    if (co_await UI::FadeTo(*transitionImage, 0, fadeOutDuration).End(token))
      container->Object().SetActive(false);
  }

 private:
  void Cover(float alpha) {
    container->Object().SetActive(true);
    transitionImage->SetAlpha(alpha);
  }
};

}  // namespace Workshop
