#include "App/Modes/StarsDrawing/Game/Palette/StarColorView.h"

namespace App::StarsDrawing {
namespace {

constexpr float RotateTime = 6, FadeTime = 0.25f, ScaleTime = 0.25f, LightScaleTime = 3;  // seconds
constexpr float SelectedScale = 1.18f, UnselectedScale = 1, LightScale = 0.7f;
constexpr float FullTurn = 360;

}  // namespace

void StarColorView::OnCreated() {
  Object().Get<UI::Button>().OnClick(*this, &StarColorView::InvokeClickEvent);
}

void StarColorView::Init(ColorConfig& config) {
  _config = &config;
  const Color color = config.Pool().front();
  if (config.IsMixed())
    icon->Sprite("Stars/ColorMixed");
  else
    icon->SetColor(color);
  lightBack->SetColor(Lerp(color, White, 0.3f).WithAlpha(0));
}

void StarColorView::Select() {
  StopMoving();
  ScaleTo(Object(), SelectedScale, ScaleTime).Ease(Ease::Linear);
  RotateBy(icon->Object(), -FullTurn, 2 * RotateTime).Ease(Ease::Linear).Loops(-1, Loop::Incremental);
  SceneObject& light = lightBack->Object();
  UI::FadeTo(*lightBack, 1, FadeTime);
  RotateBy(light, FullTurn, RotateTime).Ease(Ease::Linear).Loops(-1, Loop::Incremental);
  ScaleTo(light, LightScale, LightScaleTime).Ease(Ease::Linear).Loops(-1, Loop::Yoyo);
}

void StarColorView::Unselect() {
  StopMoving();
  ScaleTo(Object(), UnselectedScale, ScaleTime).Ease(Ease::Linear);
  RotateTo(icon->Object(), 0, ScaleTime).Ease(Ease::Linear);
  UI::FadeTo(*lightBack, 0, FadeTime);
}

void StarColorView::StopMoving() {
  KillTweens(Object());
  KillTweens(icon->Object());
  KillTweens(lightBack->Object());
  KillTweens(*lightBack);
}

}  // namespace App::StarsDrawing
