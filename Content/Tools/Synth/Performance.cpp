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

void Grow(Samples& samples, size_t size) { samples.resize(std::max(samples.size(), size)); }

class Stage {
 public:
  explicit Stage(const Recipe& recipe) : recipe_(recipe) {}

  void Play(const Voice& voice) {
    const Line& line = *voice.line;
    const auto found = Instruments().find(line.instrument);
    if (found == Instruments().end()) FailAt(line.row, "there is no instrument \"" + line.instrument + "\"");
    const Curve pan = line.settings.Moving("pan", 0);
    const double level = Gain(line.settings.Number("level", 0));
    const double room = line.settings.Number("room", recipe_.room);
    const bool wide = line.settings.Number("wide", 0) > 0;
    for (const Note& note : voice.notes) {
      for (double side : wide ? std::vector<double>{-0.8, 0.8} : std::vector<double>{0}) {
        Random random(static_cast<uint64_t>(10000 * line.row + 2 * note.number + (side > 0)));
        Samples samples = found->second(note, line.settings, random);
        FadeOut(samples, 0.005);
        const double gain = level * note.strength * random.Between(0.92, 1.08);
        Place(samples, note, gain, room, [&](double way) { return side + pan.At(way); });
      }
    }
    line.settings.RefuseUnread();
  }

  Stereo Finish(double length) {
    const size_t end = dry_.left.size() + Count(RoomSeconds);
    for (Stereo* sound : {&dry_, &send_}) Grow(sound->left, end), Grow(sound->right, end);
    const Stereo wet = Reverberate(send_, RoomSeconds);
    Stereo sound{Finish(dry_.left, wet.left, length), Finish(dry_.right, wet.right, length)};
    if (!recipe_.loop) Trim(sound);
    SetLoudness(sound, recipe_.loudness);
    return sound;
  }

 private:
  template <class Pan>
  void Place(const Samples& samples, const Note& note, double gain, double room, Pan pan) {
    const size_t start = Count(note.start + (recipe_.loop ? LoopLead : SoundLead));
    for (Stereo* sound : {&dry_, &send_})
      Grow(sound->left, start + samples.size()), Grow(sound->right, start + samples.size());
    double toLeft = 0, toRight = 0;
    for (size_t i = 0; i < samples.size(); ++i) {
      if (i % PanEvery == 0) {
        const double angle = (std::clamp(pan(Seconds(i) / note.length), -1.0, 1.0) + 1) * Pi / 4;
        toLeft = gain * std::cos(angle), toRight = gain * std::sin(angle);
      }
      const double left = samples[i] * toLeft, right = samples[i] * toRight;
      dry_.left[start + i] += static_cast<float>(left);
      dry_.right[start + i] += static_cast<float>(right);
      send_.left[start + i] += static_cast<float>(left * room);
      send_.right[start + i] += static_cast<float>(right * room);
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
  Stage stage(recipe);
  for (const Voice& voice : score.voices) stage.Play(voice);
  return stage.Finish(score.length);
}

}  // namespace Synth
