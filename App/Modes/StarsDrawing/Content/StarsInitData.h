#pragma once
#include <string>
#include <vector>

#include "Audio/SoundEvent.h"
#include "Skeleton/SkeletonAsset.h"

namespace App::StarsDrawing {

using namespace Engine;

// One part of the character that the child traces.
struct GameStepData {
  std::string slot;  // like "bone-3-order-40-loop"
};

// All that a game needs of its character.
struct StarsInitData {
  std::shared_ptr<SkeletonAsset> skeleton;
  SharedClip actionClip;
  SharedClip idleClip;
  std::vector<GameStepData> gameSteps;  // filled in by CharacterPartsView::Create
};

}  // namespace App::StarsDrawing
