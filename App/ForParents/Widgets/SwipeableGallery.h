#pragma once
#include "UI/UI.h"

namespace App::ForParents {

// Pictures beside each other, of which one is in view. Arrows and fingers move them; after the last one comes
// the first again: a copy of it, which then gives way to the real one.
class SwipeableGallery : public Engine::Component {
 public:
  using Pictures = std::vector<Engine::Shared<Engine::Texture>>;

  Engine::Required<Engine::UI::ScrollRect> scroll{*this, "scroll"};
  Engine::Required<Engine::UI::RectTransform> container{*this, "container"};
  Engine::Required<Engine::UI::Button> previous{*this, "previous"}, next{*this, "next"};  // the navigation
  bool hasNavigation = true;
  Engine::EaseFunction transitionEase = Engine::Ease::OutSine;
  float transitionTime = 0.3f;
  float padding = 40;

  void SetContent(const Pictures& textures);
  void Move(int direction = 1);

  void OnCreated() override;

 private:
  void BuildPages();
  void Fit();
  float PlaceOf(int page) const { return -_stepWidth * float(page); }
  void EndMove();
  void ShowNavigation();
  void FollowFinger();

  std::vector<Engine::Shared<Engine::Sprite>> _images;
  std::vector<Engine::Ref<Engine::UI::Image>> _pages;  // the copy of the last, all, the copy of the first
  float _stepWidth = 0;
  int _currentImageIndex = 0;
  bool _isMoving = false;
};

SwipeableGallery& AddGallery(Engine::UI::Parent parent, std::string name, Engine::Vec2 size);

}  // namespace App::ForParents
