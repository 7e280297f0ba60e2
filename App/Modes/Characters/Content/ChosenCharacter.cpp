#include "App/Modes/Characters/Content/ChosenCharacter.h"

#include "App/ContentDelivery/TextHash.h"
#include "Core/LowerCase.h"

namespace App::Characters {

void ChosenCharacter::SetBundles(std::shared_ptr<ContentDelivery::DownloadedCharacter> character,
                                 std::shared_ptr<ContentDelivery::DownloadedWorld> world) {
  _character = std::move(character);
  _world = std::move(world);
}

void ChosenCharacter::Choose(const ContentDelivery::World& world, const std::string& characterName) {
  shouldUseCustomBackground = world.useCustomBackground;
  shouldSkipColoring = world.drawingStateOnly;
  isCameraMoving = world.isCameraMoving;
  brushSize = world.brushSize / 1000;
  worldName = world.name;
  name = characterName;
}

bool ChosenCharacter::HasSkeletons() const {
  return characterSkeleton && _previousWorldName == worldName && _previousName == name;
}

void ChosenCharacter::PrepareSkeletons() {
  if (HasSkeletons()) return;
  if (!_character || !_character->characterSkeleton)
    throw Failure("the picture " + worldName + "/" + name + " has no character");
  TakeSkeletons(*_character);
}

void ChosenCharacter::TakeSkeletons(const ContentDelivery::DownloadedCharacter& character) {
  _previousWorldName = worldName;
  _previousName = name;
  characterSkeleton = character.characterSkeleton;
  friendSkeleton = character.finalSkeleton;
  ownSounds = {character.idleSound, character.actionSound};
  optionalVoiceOvers = {character.voiceOver, character.fullVoiceOver};
}

std::int32_t ChosenCharacter::Drawing() const {
  std::string parts;
  for (const AtlasRegion& part : characterSkeleton->GetAtlas().Regions()) {
    parts += part.name;
    for (const int number : {part.x, part.y, part.width, part.height}) parts += " " + std::to_string(number);
  }
  return ContentDelivery::texthash(parts);
}

void ChosenCharacter::PreloadAnimBg() {
  if (_character && _character->background)
    animationBg = _character->background;
  else if (_world && _world->background)
    animationBg = _world->background;
}

void ChosenCharacter::Reset() {
  animationBg = nullptr;
  characterSkeleton = nullptr;
  ownSounds = {};
  optionalVoiceOvers = {};
}

void ChosenCharacter::ReleaseBundles() {
  _character = nullptr;
  _world = nullptr;
}

WorldKind ChosenCharacter::GetWorldKind() const {
  const std::string world = LowerCase(worldName);
  if (world == "numbers") return WorldKind::Numbers;
  if (world == "letters") return WorldKind::Letters;
  return WorldKind::Standard;
}

}  // namespace App::Characters
