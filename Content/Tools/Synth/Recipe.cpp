#include "Recipe.h"

#include <map>
#include <sstream>
#include <stdexcept>

namespace Synth {
namespace {

class Reader {
 public:
  Recipe Read(std::istream& text) {
    for (std::string line; std::getline(text, line);) {
      ++row_;
      line.resize(std::min(line.size(), (" " + line).find(" #")));  // a remark; F#4 is a note
      ReadLine(line);
    }
    return Finished();
  }

 private:
  void ReadLine(const std::string& line) try {
    std::istringstream words(line);
    if (std::string first; words >> first) ReadWords(first, words);
  } catch (const std::invalid_argument& error) {
    FailAt(row_, error.what());
  }

  void ReadWords(const std::string& first, std::istringstream& words) {
    const std::map<std::string, double*> numbers = {{"tempo", &recipe_.tempo},
                                                    {"bar", &recipe_.bar},
                                                    {"swing", &recipe_.swing},
                                                    {"room", &recipe_.room},
                                                    {"loudness", &recipe_.loudness}};
    if (numbers.contains(first)) {
      *numbers.at(first) = ReadNumber(words);
    } else if (first == "loop") {
      recipe_.loop = true;
    } else if (first == "part") {
      recipe_.parts.push_back({.name = Rest(words).at(0)});
    } else if (first == "order") {
      recipe_.order = Rest(words);
    } else if (first == "chords") {
      CurrentPart().chords = Rest(words);
    } else if (first == "|") {
      ContinueSteps(words);
    } else {
      ReadInstrument(first, words);
    }
  }

  double ReadNumber(std::istringstream& words) { return ParseNumber(Rest(words).at(0)); }

  std::vector<std::string> Rest(std::istringstream& words) {
    std::vector<std::string> rest;
    for (std::string word; words >> word;) rest.push_back(word);
    if (rest.empty()) FailAt(row_, "something is missing at the end of the line");
    return rest;
  }

  Part& CurrentPart() {
    if (recipe_.parts.empty()) recipe_.parts.emplace_back();
    return recipe_.parts.back();
  }

  std::vector<Line>& Lines() {
    return recipe_.parts.empty() ? recipe_.everywhere : recipe_.parts.back().lines;
  }

  void ContinueSteps(std::istringstream& words) {
    if (Lines().empty()) FailAt(row_, "there is no line of notes to go on with");
    std::vector<std::string>& steps = Lines().back().steps;
    steps.push_back("|");
    for (const std::string& step : Rest(words)) steps.push_back(step);
  }

  void ReadInstrument(const std::string& name, std::istringstream& words) {
    Line line{.row = row_, .instrument = name};
    std::string word;
    while (words >> word && word != ":") line.settings.Set(word);
    if (word != ":") FailAt(row_, "\"" + name + "\" has no notes: write them after a colon");
    line.steps = Rest(words);
    Lines().push_back(std::move(line));
  }

  Recipe Finished() {
    if (recipe_.tempo <= 0 || recipe_.bar <= 0) throw std::runtime_error("tempo and bar must be above 0");
    CurrentPart();
    if (recipe_.order.empty()) {
      for (const Part& part : recipe_.parts) recipe_.order.push_back(part.name);
    }
    return std::move(recipe_);
  }

  Recipe recipe_;
  int row_ = 0;
};

}  // namespace

Recipe ReadRecipe(std::istream& text) { return Reader().Read(text); }

void FailAt(int row, const std::string& why) {
  throw std::runtime_error("line " + std::to_string(row) + ": " + why);
}

}  // namespace Synth
