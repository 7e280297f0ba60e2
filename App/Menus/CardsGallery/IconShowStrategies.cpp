#include "App/Menus/CardsGallery/IconShowStrategies.h"

#include "Async/Waits.h"
#include "UI/Tweens.h"

namespace App::Menus {

Task<> EnableShowStrategy::ShowIcon(Ref<UI::Image> image, CancellationToken) {
  image->Object().SetActive(true);
  co_return;
}

Task<> FadeWithParticleShowStrategy::ShowIcon(Ref<UI::Image> image, CancellationToken token) {
  co_await Delay(DelayBefore, token);
  image->SetColor(White.WithAlpha(0));
  image->Object().SetActive(true);
  if (_effectPlayer) _effectPlayer->PlayEffect(_positionTransform->WorldBounds().Center());
  _se.Play();
  co_await UI::FadeTo(*image, 1, FadeDuration).End(token);
}

}  // namespace App::Menus
