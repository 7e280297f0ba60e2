// Speak <base> <result.wav>
// Makes a friend's voice of <base>.wav, read out evenly by a machine: <base>.words tells its words. The first
// and the last one are lifted, as one speaks to a small child.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <fstream>
#include <iterator>
#include <sstream>
#include <stdexcept>
#include <string>

#include "Synth/Filter.h"
#include "Synth/Loudness.h"
#include "Synth/Room.h"
#include "Synth/Wav.h"

namespace {

using Synth::Samples;

constexpr double Younger = 1.06;        // the whole tape runs faster
constexpr double SpokenLoudness = -19;  // above music and taps
constexpr double Margin = 0.06;         // seconds kept before and after the words
constexpr double Room = 0.12;
constexpr float Presence = 0.8F;

struct Word {
  double start = 0, end = 0;
  double At(double share) const { return start + (end - start) * share; }
};

struct Tone {
  double time, semitones;
};

struct Tape {
  double rate = 0;
  Samples samples;

  size_t Place(double seconds) const { return static_cast<size_t>(std::max(seconds * rate, 0.0)); }
};

std::string ReadFile(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error(path + " cannot be read");
  return {std::istreambuf_iterator<char>(file), {}};
}

// A plain file of one channel, 16 bits a sample.
Tape ReadTape(const std::string& path) {
  constexpr size_t RateAt = 24, Header = 44;
  const std::string bytes = ReadFile(path);
  if (bytes.size() < Header || bytes.compare(0, 4, "RIFF") != 0)
    throw std::runtime_error(path + " is no sound");
  uint32_t rate = 0;
  std::memcpy(&rate, bytes.data() + RateAt, sizeof(rate));
  Tape tape{.rate = static_cast<double>(rate), .samples = Samples((bytes.size() - Header) / 2)};
  for (size_t i = 0; i < tape.samples.size(); ++i) {
    int16_t sample = 0;
    std::memcpy(&sample, bytes.data() + Header + 2 * i, sizeof(sample));
    tape.samples[i] = static_cast<float>(sample) / 32768;
  }
  return tape;
}

std::vector<Word> ReadWords(const std::string& path) {
  std::istringstream text(ReadFile(path));
  std::vector<Word> words;
  std::string name;
  for (Word word; text >> name >> word.start >> word.end;) words.push_back(word);
  if (words.empty()) throw std::runtime_error(path + " has no words");
  return words;
}

std::vector<Tone> MelodyOf(const std::vector<Word>& words) {
  const Word &first = words.front(), &last = words.back();
  std::vector<Tone> melody;
  if (words.size() > 1) melody = {{first.start, 1}, {first.At(0.4), 3}, {first.end, 0.5}};
  melody.insert(melody.end(), {{last.start, 1.5}, {last.At(0.3), 4}, {last.end, -1.5}});
  return melody;
}

double SemitonesAt(const std::vector<Tone>& melody, double time) {
  if (time <= melody.front().time) return melody.front().semitones;
  for (size_t i = 1; i < melody.size(); ++i) {
    const Tone &from = melody[i - 1], &to = melody[i];
    if (time >= to.time) continue;
    const double way = (time - from.time) / (to.time - from.time);
    return from.semitones + (to.semitones - from.semitones) * way * way * (3 - 2 * way);
  }
  return melody.back().semitones;
}

// One swing of the voice, or a bit of noise as long as one.
struct Swing {
  size_t middle = 0, length = 0;
  bool isVoiced = false;
};

// How alike the sound is a while later: 1 is the same.
double Likeness(const Samples& samples, size_t from, size_t later, size_t length) {
  double both = 0, one = 1e-6, other = 1e-6;
  for (size_t i = from; i < from + length; ++i) {
    both += samples[i] * samples[i + later];
    one += samples[i] * samples[i];
    other += samples[i + later] * samples[i + later];
  }
  return both / std::sqrt(one * other);
}

Swing NextSwing(const Tape& tape, const Swing& before) {
  const size_t lowest = tape.Place(1.0 / 260), highest = tape.Place(1.0 / 120), half = highest / 2;
  const size_t from = before.middle > half ? before.middle - half : 0;
  size_t best = lowest;
  double likeness = 0;
  for (size_t length = lowest; length < highest; ++length) {
    const double found = Likeness(tape.samples, from, length, highest);
    if (found > likeness) likeness = found, best = length;
  }
  const bool isVoiced = likeness > 0.7;
  const size_t length = isVoiced ? best : tape.Place(0.005);
  return {before.middle + length, length, isVoiced};
}

std::vector<Swing> SwingsOf(const Tape& tape) {
  std::vector<Swing> swings = {{tape.Place(0.02), tape.Place(0.005), false}};
  while (swings.back().middle + 4 * tape.Place(1.0 / 120) < tape.samples.size())
    swings.push_back(NextSwing(tape, swings.back()));
  return swings;
}

void Lay(const Samples& from, const Swing& swing, double at, Samples& onto) {
  const size_t length = swing.length, start = static_cast<size_t>(at);
  for (size_t i = 0; i < 2 * length; ++i) {
    const size_t source = swing.middle + i, target = start + i;
    if (source < length || target < length || target - length >= onto.size()) continue;
    const double share =
        0.5 - 0.5 * std::cos(Synth::Pi * static_cast<double>(i) / static_cast<double>(length));
    onto[target - length] += static_cast<float>(from[source - length] * share);
  }
}

// Swings closer together sound higher; some are used twice, so that the words keep their time.
Tape Sing(const Tape& tape, const std::vector<Tone>& melody) {
  Tape sung{.rate = tape.rate, .samples = Samples(tape.samples.size())};
  const std::vector<Swing> swings = SwingsOf(tape);
  size_t nearest = 0;
  for (double at = static_cast<double>(swings.front().middle); nearest + 1 < swings.size();) {
    while (nearest + 1 < swings.size() && static_cast<double>(swings[nearest].middle) < at) ++nearest;
    const Swing& swing = swings[nearest];
    Lay(tape.samples, swing, at, sung.samples);
    const double higher = swing.isVoiced ? std::exp2(SemitonesAt(melody, at / tape.rate) / 12) : 1;
    at += static_cast<double>(swing.length) / higher;
  }
  return sung;
}

double At(const Tape& tape, double seconds) {
  const double place = seconds * tape.rate;
  const size_t i = static_cast<size_t>(std::max(place, 1.0));
  if (i + 2 >= tape.samples.size()) return 0;
  const double t = place - static_cast<double>(i), a = tape.samples[i - 1], b = tape.samples[i],
               c = tape.samples[i + 1], d = tape.samples[i + 2];
  return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}

Samples Play(const Tape& tape, double start, double end) {
  Samples played;
  for (double time = start; time < end; time += Younger / Synth::SampleRate) {
    const double fade = std::clamp(std::min(time - start, end - time) / Margin, 0.0, 1.0);
    played.push_back(static_cast<float>(At(tape, time) * fade));
  }
  return played;
}

double RootMeanSquare(const Samples& samples) {
  double sum = 0;
  for (const float sample : samples) sum += sample * sample;
  return std::sqrt(sum / static_cast<double>(samples.size()));
}

// The machine pops its lips where a "b" or a "t" opens.
void SoftenPops(Samples& voice) {
  const size_t around = Synth::Count(0.004);
  const double highest = 4 * RootMeanSquare(voice);
  Samples gains(voice.size(), 1);
  for (size_t i = 0; i < voice.size(); ++i) {
    if (std::abs(voice[i]) <= highest) continue;
    const float gain = static_cast<float>(highest / std::abs(voice[i]));
    for (size_t near = i - std::min(i, around); near < std::min(i + around, voice.size()); ++near)
      gains[near] = std::min(gains[near], gain);
  }
  for (size_t i = 0; i < voice.size(); ++i) voice[i] *= gains[i];
}

// Nearer to the ear: more of what tells the consonants apart.
void BringNearer(Samples& voice) {
  Samples consonants = voice;
  Synth::CutBelow(consonants, 2200);
  for (size_t i = 0; i < voice.size(); ++i) voice[i] += Presence * consonants[i];
}

Synth::Stereo InRoom(Samples voice) {
  Synth::CutBelow(voice, 140);
  SoftenPops(voice);
  BringNearer(voice);
  Synth::CutAbove(voice, 9000);
  voice.resize(voice.size() + Synth::Count(0.25));
  Synth::Stereo sound{voice, voice};
  const Synth::Stereo echo = Synth::Reverberate(sound, 0.3);
  for (size_t i = 0; i < voice.size() && i < echo.left.size(); ++i) {
    sound.left[i] += static_cast<float>(Room * echo.left[i]);
    sound.right[i] += static_cast<float>(Room * echo.right[i]);
  }
  return sound;
}

}  // namespace

int main(int count, char** arguments) try {
  if (count != 3) {
    std::fprintf(stderr, "usage: Speak <base> <result.wav>\n");
    return 2;
  }
  const std::string base = arguments[1];
  const std::vector<Word> words = ReadWords(base + ".words");
  const Tape sung = Sing(ReadTape(base + ".wav"), MelodyOf(words));
  Synth::Stereo sound = InRoom(Play(sung, words.front().start - Margin, words.back().end + Margin));
  Synth::SetLoudness(sound, SpokenLoudness);
  Synth::WriteWav(sound, arguments[2]);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "Speak: %s\n", error.what());
  return 1;
}
