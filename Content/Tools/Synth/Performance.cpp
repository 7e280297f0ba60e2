#include "Performance.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "Filter.h"
#include "Instruments.h"
#include "Loudness.h"
#include "Room.h"
#include "Score.h"

namespace Synth {
namespace {

constexpr double RoomSeconds = 1.3;
constexpr double LowestUsefulHz = 35;
constexpr double SoundLead = 0.003;  // lets the file's compression catch a hard first stroke
constexpr double LoopLead = 0.03;    // lays the seam into the quiet just before the first beat
constexpr size_t PanEvery = 64;
constexpr float Inaudible = 0.001f;

void FadeOut(Samples& samples, double seconds) {
  const size_t count = std::min(Count(seconds), samples.size());
  for (size_t i = 0; i < count; ++i)
    samples[samples.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(count);
}

void Grow(Stereo& sound, size_t size) {
  sound.left.resize(std::max(sound.left.size(), size));
  sound.right.resize(std::max(sound.right.size(), size));
}

void Add(Stereo& sound, size_t at, double left, double right) {
  sound.left[at] += static_cast<float>(left);
  sound.right[at] += static_cast<float>(right);
}

const Instrument& InstrumentNamed(const std::string& name) {
  const auto found = Instruments().find(name);
  if (found == Instruments().end()) throw std::invalid_argument("there is no instrument \"" + name + "\"");
  return found->second;
}

class Stage {
 public:
  explicit Stage(const Recipe& recipe) : recipe_(recipe) {}

  void Play(const Voice& voice) try {
    const bool wide = voice.line->settings.Number("wide", 0) > 0;
    for (const Note& note : voice.notes) {
      if (!wide) PlayNote(note, *voice.line, 0);
      if (wide) PlayNote(note, *voice.line, -0.8), PlayNote(note, *voice.line, 0.8);
    }
    voice.line->settings.RefuseUnread();
  } catch (const std::invalid_argument& error) {
    FailAt(voice.line->row, error.what());
  }

  Stereo Finish(double length) {
    const size_t end = dry_.left.size() + Count(RoomSeconds);
    Grow(dry_, end);
    Grow(send_, end);
    const Stereo wet = Reverberate(send_, RoomSeconds);
    Stereo sound{Finish(dry_.left, wet.left, length), Finish(dry_.right, wet.right, length)};
    if (!recipe_.loop) Trim(sound);
    SetLoudness(sound, recipe_.loudness);
    return sound;
  }

 private:
  void PlayNote(const Note& note, const Line& line, double side) {
    Random random(static_cast<uint64_t>(10000 * line.row + 2 * note.number + (side > 0)));
    Samples samples = InstrumentNamed(line.instrument)(note, line.settings, random);
    FadeOut(samples, 0.005);
    const double gain = Gain(line.settings.Number("level", 0)) * note.strength * random.Between(0.92, 1.08);
    Place(samples, note, line.settings, side, gain);
  }

  void Place(const Samples& samples, const Note& note, const Settings& settings, double side, double gain) {
    const Curve pan = settings.Moving("pan", 0);
    const double room = settings.Number("room", recipe_.room);
    const size_t start = Count(note.start + (recipe_.loop ? LoopLead : SoundLead));
    Grow(dry_, start + samples.size());
    Grow(send_, start + samples.size());
    double toLeft = 0, toRight = 0;
    for (size_t i = 0; i < samples.size(); ++i) {
      if (i % PanEvery == 0) {
        const double angle = (std::clamp(side + pan.At(Seconds(i) / note.length), -1.0, 1.0) + 1) * Pi / 4;
        toLeft = gain * std::cos(angle);
        toRight = gain * std::sin(angle);
      }
      Add(dry_, start + i, samples[i] * toLeft, samples[i] * toRight);
      Add(send_, start + i, samples[i] * toLeft * room, samples[i] * toRight * room);
    }
  }

  Samples Finish(Samples& dry, const Samples& wet, double length) const {
    for (size_t i = 0; i < dry.size(); ++i) dry[i] += wet[i];
    CutBelow(dry, LowestUsefulHz);
    return recipe_.loop ? FoldTail(dry, Count(length)) : std::move(dry);
  }

  static Samples FoldTail(const Samples& samples, size_t length) {
    Samples loop(length);
    for (size_t i = 0; i < samples.size(); ++i) loop[i % length] += samples[i];
    return loop;
  }

  static void Trim(Stereo& sound) {
    const float limit = Inaudible * static_cast<float>(Peak(sound));
    size_t end = sound.left.size();
    while (end > 0 && std::abs(sound.left[end - 1]) < limit && std::abs(sound.right[end - 1]) < limit) --end;
    sound.left.resize(end);
    sound.right.resize(end);
    FadeOut(sound.left, 0.03);
    FadeOut(sound.right, 0.03);
  }

  const Recipe& recipe_;
  Stereo dry_;
  Stereo send_;
};

}  // namespace

Stereo Perform(const Recipe& recipe) {
  const Score score = WriteScore(recipe);
  if (score.voices.empty()) throw std::runtime_error("there is not a single note in it");
  Stage stage(recipe);
  for (const Voice& voice : score.voices) stage.Play(voice);
  return stage.Finish(score.length);
}

}  // namespace Synth
