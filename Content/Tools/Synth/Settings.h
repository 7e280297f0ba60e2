#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

namespace Synth {

// A value that moves through its points while a note sounds, as "300>2500>600" is written.
class Curve {
 public:
  Curve(double only) : points_{only} {}
  Curve(std::vector<double> points) : points_(std::move(points)) {}
  double At(double way) const;       // way: 0 at the note's start, 1 at its end
  double PitchAt(double way) const;  // the same, with equal steps for the ear

 private:
  std::vector<double> points_;
};

double ParseNumber(const std::string& text);  // "0.5" or "1/2"

// The "name=value" words of one line of a recipe.
class Settings {
 public:
  void Set(const std::string& word);
  double Number(const std::string& name, double otherwise) const;
  Curve Moving(const std::string& name, const Curve& otherwise) const;
  std::string Text(const std::string& name, const std::string& otherwise) const;
  void RefuseUnread() const;  // a setting that nothing asked for is a typing error

 private:
  std::map<std::string, std::string> values_;
  mutable std::set<std::string> read_;
};

}  // namespace Synth
