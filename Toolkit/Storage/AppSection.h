#pragma once

namespace Toolkit {

// Where the app keeps its small values. The names themselves are stored, so they must never change.
enum class AppSection { Core, Gameplay, Parental, ABTest };

enum class AppStorageKey {
  Meta,
  Data,
  ImagesMd5,
  MusicVolume,
  SfxVolume,
  ThematicMode,
  MainABTestStatus,
  UnknownExperiment,
  ParentalGate,
  Orientation,
};

const char* NameOf(AppSection section);
const char* NameOf(AppStorageKey key);

}  // namespace Toolkit
