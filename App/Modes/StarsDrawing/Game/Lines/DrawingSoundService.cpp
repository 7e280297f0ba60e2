#include "App/Modes/StarsDrawing/Game/Lines/DrawingSoundService.h"

#include "Audio/SoundEvent.h"
#include "Core/Time.h"

namespace App::StarsDrawing {

void DrawingSoundService::OnCreated() {
  _sound.loop = true;
  _sound.fadeOut = 1;
}

void DrawingSoundService::OnUpdate() {
  const double last = lines->GetLastEraseSegmentTime();
  const bool isDrawing = last > 0 && Time::Now() - last < DelayForStopSound;
  const bool isHeard = _sound.IsPlaying() && !_sound.Latest().IsFadingOut();
  if (isDrawing && !isHeard) _sound.Play();
  if (!isDrawing && isHeard) _sound.Stop();
}

}  // namespace App::StarsDrawing
