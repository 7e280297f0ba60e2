#include "Score.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <stdexcept>

#include "Pitch.h"

namespace Synth {
namespace {

constexpr int MiddleC = 60;

struct Step {
  double beat = 0;
  double beats = 0;
  std::string text;
};

// "C4 _ . E4" in steps of half a beat: C4 for one beat, then silence, then E4.
std::vector<Step> ReadSteps(const Line& line, double bar) {
  const double step = line.settings.Number("step", 1);
  if (step <= 0) FailAt(line.row, "a step must last longer than nothing");
  std::vector<Step> steps;
  double beat = 0;
  for (const std::string& text : line.steps) {
    if (text == "|") {
      const double bars = beat / bar;
      if (std::abs(bars - std::round(bars)) > 0.001) {
        FailAt(line.row, "a bar line stands after " + std::to_string(beat) + " beats, within a bar");
      }
      continue;
    }
    if (text == "_" && !steps.empty()) {
      steps.back().beats += step;
    } else {
      steps.push_back({beat, step, text});
    }
    beat += step;
  }
  return steps;
}

double LengthOf(const std::vector<Step>& steps) { return steps.back().beat + steps.back().beats; }

std::vector<std::string> Split(const std::string& text, char separator) {
  std::istringstream stream(text);
  std::vector<std::string> pieces;
  for (std::string piece; std::getline(stream, piece, separator);) pieces.push_back(piece);
  return pieces;
}

class Writer {
 public:
  explicit Writer(const Recipe& recipe) : recipe_(recipe) {}

  Score Write() {
    for (const std::string& name : recipe_.order) WritePart(PartNamed(name));
    score_.length = partStart_ * 60 / recipe_.tempo;
    return std::move(score_);
  }

 private:
  const Part& PartNamed(const std::string& name) const {
    for (const Part& part : recipe_.parts) {
      if (part.name == name) return part;
    }
    throw std::runtime_error("the order names a part \"" + name + "\", which isn't written");
  }

  void WritePart(const Part& part) {
    part_ = &part;
    partLength_ = static_cast<double>(part.chords.size()) * recipe_.bar;
    const std::vector<const Line*> lines = LinesOf(part);
    if (part.chords.empty()) {
      for (const Line* line : lines)
        partLength_ = std::max(partLength_, LengthOf(ReadSteps(*line, recipe_.bar)));
    }
    for (const Line* line : lines) WriteLine(*line);
    partStart_ += partLength_;
  }

  std::vector<const Line*> LinesOf(const Part& part) const {
    std::vector<const Line*> lines;
    for (const Line& line : recipe_.everywhere) {
      const std::vector<std::string> only = Split(line.settings.Text("only", part.name), ',');
      if (part.name.empty() || std::find(only.begin(), only.end(), part.name) != only.end())
        lines.push_back(&line);
    }
    for (const Line& line : part.lines) lines.push_back(&line);
    return lines;
  }

  void WriteLine(const Line& line) try {
    const std::vector<Step> steps = ReadSteps(line, recipe_.bar);
    if (LengthOf(steps) > partLength_ + 0.001)
      FailAt(line.row, "there are more notes than the chords have bars");
    const double again = part_->chords.empty() ? partLength_ : LengthOf(steps);
    for (double from = 0; from < partLength_ - 0.001; from += again) {
      for (Step step : steps) {
        step.beat += from;
        if (step.beat < partLength_ - 0.001) WriteStep(line, step);
      }
    }
  } catch (const std::invalid_argument& error) {
    FailAt(line.row, error.what());
  }

  void WriteStep(const Line& line, const Step& step) {
    if (step.text == ".") return;
    std::string names = step.text;
    const double strength = TakeStrength(names);
    double strum = 0;  // seconds between the strings of one chord
    for (const std::string& name : Split(names, '+')) {
      const std::vector<std::string> glide = Split(name, '>');
      Note note;
      note.start = Time(partStart_ + step.beat + line.settings.Number("at", 0)) + strum;
      note.length = step.beats * 60 / recipe_.tempo;
      note.fromHz = ToHz(PitchOf(glide.front(), line, step.beat));
      note.toHz = ToHz(PitchOf(glide.back(), line, step.beat));
      note.strength = strength;
      AddNote(line, note);
      strum += line.settings.Number("strum", 0);
    }
  }

  static double TakeStrength(std::string& name) {
    const double strength = name.ends_with('!') ? 1.4 : name.ends_with('?') ? 0.6 : 1;
    if (strength != 1) name.pop_back();
    return strength;
  }

  // The second half of a beat comes a little late when the music swings.
  double Time(double beat) const {
    const bool offbeat = std::abs(beat - std::floor(beat) - 0.5) < 0.001;
    return (beat + (offbeat ? recipe_.swing / 2 : 0)) * 60 / recipe_.tempo;
  }

  int PitchOf(const std::string& name, const Line& line, double beat) const {
    const int moved = 12 * static_cast<int>(line.settings.Number("octave", 0));
    const int above = ParsePitch(line.settings.Text("above", "G3"));
    if (name == "x") return MiddleC + moved;
    if (name == "r") return FirstAtOrAbove(ChordAt(beat).root, above) + moved;
    if (name == "f") return FirstAtOrAbove(ChordAt(beat).root, above) + ChordAt(beat).tones.at(2) + moved;
    if (name.size() == 1 && name[0] >= '1' && name[0] <= '9')
      return ChordTone(ChordAt(beat), name[0] - '0', above) + moved;
    return ParsePitch(name) + moved;
  }

  // "F,G" in place of one chord: both within the bar.
  Chord ChordAt(double beat) const {
    if (part_->chords.empty()) throw std::invalid_argument("this line needs chords to follow");
    const double bar = beat / recipe_.bar + 0.0001;
    const std::vector<std::string> names = Split(part_->chords.at(static_cast<size_t>(bar)), ',');
    const double within = (bar - std::floor(bar)) * static_cast<double>(names.size());
    return ParseChord(names.at(static_cast<size_t>(within)));
  }

  void AddNote(const Line& line, Note note) {
    if (score_.voices.empty() || score_.voices.back().line != &line) score_.voices.push_back({&line, {}});
    note.number = static_cast<int>(score_.voices.back().notes.size());
    score_.voices.back().notes.push_back(note);
  }

  const Recipe& recipe_;
  const Part* part_ = nullptr;
  double partStart_ = 0;  // beats
  double partLength_ = 0;
  Score score_;
};

}  // namespace

Score WriteScore(const Recipe& recipe) { return Writer(recipe).Write(); }

}  // namespace Synth
