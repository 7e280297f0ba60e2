// Plays a recipe into a sound file: Synth Recipe.sound Result.wav
#include <cstdio>
#include <exception>
#include <fstream>

#include "KeepMemory.h"
#include "Performance.h"
#include "Wav.h"

int main(int count, char** words) try {
  if (count != 3) {
    std::fprintf(stderr, "Usage: Synth Recipe.sound Result.wav\n");
    return 2;
  }
  std::ifstream text(words[1]);
  if (!text) {
    std::fprintf(stderr, "%s: cannot be read\n", words[1]);
    return 1;
  }
  KeepMemory();
  Synth::WriteWav(Synth::Perform(Synth::ReadRecipe(text)), words[2]);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s: %s\n", words[1], error.what());
  return 1;
}
