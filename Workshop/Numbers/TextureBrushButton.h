#pragma once
#include "App/Modes/ColorByNumber/Game/Touch/FingerStrokes.h"
#include "Workshop/Bench.h"

namespace Workshop::Numbers {

// Gives the brush something to paint with. Whoever is in use can't be tapped again.
class AbstractBrushButton : public Component {
 public:
  Event<AbstractBrushButton&> OnButtonClick;

  Ref<App::ColorByNumber::FingerStrokes> _fingerStrokes;
  Required<UI::Image> _image{*this, "_image"};
  Required<UI::Button> _button{*this, "_button"};
  Required<UI::Label> _text{*this, "_text"};

  void Initialize(int index);
  int Index() const { return _index; }
  bool IsInteractable() const { return _button->isInteractable && Object().IsActive(); }
  void ActivateButton() { HandleClick(); }
  void EnableButtonInteractable() { _button->isInteractable = true; }
  void DisableButtonInteractable() { _button->isInteractable = false; }

  void OnCreated() override { _button->OnClick(*this, &AbstractBrushButton::HandleClick); }

 protected:
  virtual void ButtonClick() = 0;

 private:
  void HandleClick();

  int _index = 0;
};

class TextureBrushButton : public AbstractBrushButton {
 public:
  void Initialize(const Shared<Sprite>& sprite, int index);

 protected:
  void ButtonClick() override { _fingerStrokes->SetTextureAndId(_texture, Index()); }

 private:
  Shared<Texture> _texture;
};

void BuildTextureBrushes(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop::Numbers
