#pragma once

#include <filesystem>

#include "Sound.h"

namespace Synth {

void WriteWav(const Stereo& sound, const std::filesystem::path& path);  // 24 bits a sample

}  // namespace Synth
