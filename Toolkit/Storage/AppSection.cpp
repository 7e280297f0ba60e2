#include "Toolkit/Storage/AppSection.h"

#include <iterator>

namespace Toolkit {
namespace {

constexpr const char* Sections[] = {"Core", "Gameplay", "Parental", "ABTest"};
constexpr const char* Keys[] = {
    "Meta",         "Data",         "ImagesMd5",        "MusicVolume",
    "SfxVolume",    "ThematicMode", "MainABTestStatus", "UnknownExperiment",
    "ParentalGate", "Orientation",
};
static_assert(std::size(Sections) == int(AppSection::ABTest) + 1);
static_assert(std::size(Keys) == int(AppStorageKey::Orientation) + 1);

}  // namespace

const char* NameOf(AppSection section) { return Sections[int(section)]; }
const char* NameOf(AppStorageKey key) { return Keys[int(key)]; }

}  // namespace Toolkit
