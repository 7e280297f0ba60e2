#pragma once
#include "App/Modes/ColorByNumber/Content/GameplayConfigs.h"
#include "App/Modes/ColorByNumber/Content/SavedNumbersPicture.h"
#include "App/Modes/ColorByNumber/Game/Picture/FieldLook.h"
#include "Graphics/SpriteRenderer.h"
#include "Motion/ObjectTweens.h"
#include "Physics/Collider.h"
#include "Text/TextRenderer.h"

namespace App::ColorByNumber {

// One field of the picture with its number:
//
// 1. A finger that paints with this number claims the field, which counts as done from then on.
// 2. When the finger is lifted, the field is filled with its colour.
class NumberedField : public Component {
 public:
  Event<int> onClaimed;  // tells its number

  Required<SpriteRenderer> sprite{*this, "sprite"};
  Required<Collider> collider{*this, "collider"};
  std::vector<Ref<TextRenderer>> labels;  // one in each of its pieces, the roomiest first
  std::shared_ptr<FieldLook> look;
  int colorId = 0;  // its number, from 0
  Color color;

  bool IsClaimed() const { return _isClaimed; }
  bool IsPainted() const { return _isPainted; }

  void SetData(SavedField& record);
  void Claim();
  void CompleteColoring();
  void Restart();
  void SetEnableFlagForCollider(bool isOn) { collider->SetEnabled(isOn); }
  // Flat colours on white, without numbers, also outside the camera's window: as snapshots show it.
  void ShowPlain(bool isPlain);

  void PlayTextAnimation() { FadeLabels(1); }
  void PaintOver(bool withChecks, float delay);
  void PlayFlicker();
  void Hop();
  // Ends when the field is filled, or has been emptied meanwhile.
  Task<> FillAsync(float degrees, CancellationToken token);

 private:
  void SetLabelsAlpha(float alpha);
  void FadeLabels(float alpha);
  void PunchLabels();
  void Dress(bool isDressed);
  void Refresh();

  Needs<ColorByNumberGameplayAnimationConfig> _config{*this};
  SavedField* _record = nullptr;
  bool _isClaimed = false, _isPainted = false, _isPlain = false;
  bool _isDressed = false;  // there is more to see than white paper
  float _labelsAlpha = 0;
  Tween _checks, _flicker, _hop, _fill, _fade, _punch;
};

}  // namespace App::ColorByNumber
