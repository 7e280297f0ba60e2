#pragma once
#include "App/SceneTransition/LoadingScreen.h"
#include "Motion/Tween.h"
#include "UI/Image.h"

namespace App::SceneTransition {

using namespace Engine;

// A picture that fades in and out and is switched off in between.
class FadeLoadingScreen : public LoadingScreen {
 public:
  Required<UI::Image> Image{*this, "Image"};
  float Duration = 0.25f;

  Task<> Show() override;
  Task<> Hide() override;

 private:
  Task<bool> FadeTo(float alpha);
  Tween _fade;
};

// A picture that stays, unseen.
class LoadingScreenWithFade : public LoadingScreen {
 public:
  Required<UI::Image> _image{*this, "_image"};
  float _duration = 0.3f;

  Task<> Show() override;
  Task<> Hide() override;
  void OnCreated() override { _image->SetColor(White.WithAlpha(0)); }
};

// The templates of both, by the names of their classes.
void DefineLoadingScreens();

}  // namespace App::SceneTransition
