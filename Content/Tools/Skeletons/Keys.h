#pragma once

#include <string>
#include <vector>

// One key of an animation: the values reached at `time`, and how they are reached from the key before.
struct Key {
  double time = 0;
  std::vector<double> values;
  std::string name;  // what is shown or heard, in place of values
  std::string ease = "soft";
};
using Keys = std::vector<Key>;

// How a value travels: the two handles of a curve from (0,0) to (1,1).
struct Ease {
  double x1, y1, x2, y2;
};
const Ease* FindEase(const std::string& name);

// Reads "0:0,10 0.5:5,20/out 1:0,10": time, values and, after a slash, the way there (soft when absent).
// "spring" and "bounce" become several keys. A key has `count` values, 0 when it has a name; one value stands
// for all.
Keys ParseKeys(const std::string& text, int count);
