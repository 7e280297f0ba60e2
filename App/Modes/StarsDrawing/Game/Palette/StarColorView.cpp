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
    _icon->Sprite("Stars/ColorMixed");
  else
    _icon->SetColor(color);
  _light_back->SetColor(Lerp(color, White, 0.3f).WithAlpha(0));
}

void StarColorView::Select() {
  StopMoving();
  ScaleTo(Object(), SelectedScale, ScaleTime).Ease(Ease::Linear);
  RotateBy(_icon->Object(), -FullTurn, 2 * RotateTime).Ease(Ease::Linear).Loops(-1, Loop::Incremental);
  SceneObject& light = _light_back->Object();
  UI::FadeTo(*_light_back, 1, FadeTime);
  RotateBy(light, FullTurn, RotateTime).Ease(Ease::Linear).Loops(-1, Loop::Incremental);
  ScaleTo(light, LightScale, LightScaleTime).Ease(Ease::Linear).Loops(-1, Loop::Yoyo);
}

void StarColorView::Unselect() {
  StopMoving();
  ScaleTo(Object(), UnselectedScale, ScaleTime).Ease(Ease::Linear);
  RotateTo(_icon->Object(), 0, ScaleTime).Ease(Ease::Linear);
  UI::FadeTo(*_light_back, 0, FadeTime);
}

void StarColorView::StopMoving() {
  KillTweens(Object());
  KillTweens(_icon->Object());
  KillTweens(_light_back->Object());
  KillTweens(*_light_back);
}

}  // namespace App::StarsDrawing
