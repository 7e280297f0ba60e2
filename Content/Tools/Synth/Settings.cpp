#include "Settings.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <stdexcept>

namespace Synth {

double Curve::At(double way) const {
  const double place = std::clamp(way, 0.0, 1.0) * static_cast<double>(points_.size() - 1);
  const size_t before = static_cast<size_t>(place);
  const size_t after = std::min(before + 1, points_.size() - 1);
  return std::lerp(points_[before], points_[after], place - static_cast<double>(before));
}

double Curve::PitchAt(double way) const {
  const double place = std::clamp(way, 0.0, 1.0) * static_cast<double>(points_.size() - 1);
  const size_t before = static_cast<size_t>(place);
  const size_t after = std::min(before + 1, points_.size() - 1);
  return points_[before] * std::pow(points_[after] / points_[before], place - static_cast<double>(before));
}

double ParseNumber(const std::string& text) {
  const size_t slash = text.find('/');
  if (slash != std::string::npos)
    return ParseNumber(text.substr(0, slash)) / ParseNumber(text.substr(slash + 1));
  std::istringstream stream(text);
  double number = 0;
  if (!(stream >> number) || !stream.eof()) throw std::invalid_argument("\"" + text + "\" is no number");
  return number;
}

void Settings::Set(const std::string& word) {
  const size_t equals = word.find('=');
  if (equals == std::string::npos) throw std::invalid_argument("\"" + word + "\" should read name=value");
  values_[word.substr(0, equals)] = word.substr(equals + 1);
}

double Settings::Number(const std::string& name, double otherwise) const {
  const std::string text = Text(name, "");
  return text.empty() ? otherwise : ParseNumber(text);
}

Curve Settings::Moving(const std::string& name, const Curve& otherwise) const {
  std::istringstream text(Text(name, ""));
  std::vector<double> points;
  for (std::string point; std::getline(text, point, '>');) points.push_back(ParseNumber(point));
  return points.empty() ? otherwise : Curve(points);
}

std::string Settings::Text(const std::string& name, const std::string& otherwise) const {
  read_.insert(name);
  const auto found = values_.find(name);
  return found == values_.end() ? otherwise : found->second;
}

void Settings::RefuseUnread() const {
  for (const auto& [name, value] : values_) {
    if (!read_.contains(name)) throw std::invalid_argument("there is no setting \"" + name + "\" here");
  }
}

}  // namespace Synth
