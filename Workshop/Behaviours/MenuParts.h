#pragma once
#include "App/Modes/FreeDrawing/Menu/SheetsScrollMemory.h"
#include "Audio/SoundEvent.h"
#include "Toolkit/Screen/DeviceKind.h"
#include "UI/UI.h"

// What menus and their cards can be set up with.
namespace Workshop {

using namespace Engine;

// Where a card's icon stands.
struct RawIconTransform : Component {
  Vec3 Position{0, 0, -1}, Scale{1, 1, 1};
};

struct MenuCharacterSound {
  SharedClip vexiHelloClip, vexiTapClip, zorbelTapClip, quennaTapClip;
};

// For the run.
struct ScrollPositionController {
  Vec2 galleryScrollAnchorPosition, mainMenuScrollAnchorPosition;
  static ScrollPositionController& Current() { return OfRun<ScrollPositionController>(); }
};

// Grows to both sides on a phone.
class ScrollSetup : public Component {
 public:
  void OnCreated() override {
    UI::RectTransform& rect = UI::RectOf(Object());
    if (Toolkit::DeviceKindFor::Menus() != Toolkit::DeviceKind::Tablet) rect.Pivot({0.5f, rect.Pivot().y});
  }
};

struct SceneScrollSettings {
  Ref<UI::ScrollRect> ScrollRect;
  Ref<UI::Grid> GridLayoutGroup;
};

// The scope of a scroll view that remembers its place.
class ScrollLifetimeScope : public Component {
 public:
  SceneScrollSettings _sceneScrollSettings_horizontal;

  void Configure(Scope::Builder& builder) {
    _sceneScrollSettings_horizontal.ScrollRect->Object().SetActive(true);
    builder.RegisterInstance(_sceneScrollSettings_horizontal);
    builder.Register<App::FreeDrawing::LastScrollPosition>();
  }
};

}  // namespace Workshop
