#include "Keys.h"

#include <map>
#include <sstream>
#include <stdexcept>

namespace {

const std::map<std::string, Ease> Eases = {
    {"soft", {0.4, 0, 0.6, 1}},   {"in", {0.5, 0, 0.9, 0.6}},     {"out", {0.1, 0.4, 0.5, 1}},
    {"back", {0.3, 1.5, 0.6, 1}}, {"ready", {0.4, 0, 0.7, -0.5}}, {"linear", {0, 0, 1, 1}},
    {"step", {0, 0, 0, 0}},
};

struct Swing {
  double time, value;
  const char* ease;
};
const std::map<std::string, std::vector<Swing>> Swings = {
    {"spring", {{0.3, 1.22, "out"}, {0.52, 0.9, "soft"}, {0.74, 1.05, "soft"}, {1, 1, "soft"}}},
    {"bounce", {{0.4, 1, "in"}, {0.56, 0.8, "out"}, {0.72, 1, "in"}, {0.86, 0.94, "out"}, {1, 1, "in"}}},
};

std::vector<double> ParseNumbers(const std::string& text) {
  std::vector<double> numbers;
  std::istringstream stream(text);
  for (std::string part; std::getline(stream, part, ',');) numbers.push_back(std::stod(part));
  return numbers;
}

Key ParseKey(const std::string& text, int count) {
  const bool named = count == 0;
  const std::size_t colon = text.find(':');
  if (colon == std::string::npos) throw std::runtime_error("\"" + text + "\" has no colon after its time");
  const std::size_t slash = text.find('/', colon);
  const std::string value = text.substr(colon + 1, named ? std::string::npos : slash - colon - 1);
  Key key{.time = std::stod(text.substr(0, colon))};
  if (named) {
    key.name = value;
    return key;
  }
  key.values = ParseNumbers(value);
  if (key.values.size() == 1) key.values.resize(count, key.values[0]);
  if (static_cast<int>(key.values.size()) != count)
    throw std::runtime_error("\"" + text + "\" should have " + std::to_string(count) + " values");
  if (slash != std::string::npos) key.ease = text.substr(slash + 1);
  if (!FindEase(key.ease) && !Swings.contains(key.ease))
    throw std::runtime_error("\"" + key.ease +
                             "\" is no way to move: use soft, in, out, back, ready, linear, "
                             "step, spring or bounce");
  return key;
}

void AppendSwing(Keys& keys, const Key& target) {
  const Key from = keys.back();
  for (const Swing& swing : Swings.at(target.ease)) {
    Key key{.time = from.time + (target.time - from.time) * swing.time, .ease = swing.ease};
    for (std::size_t i = 0; i < target.values.size(); ++i)
      key.values.push_back(from.values.at(i) + (target.values[i] - from.values[i]) * swing.value);
    keys.push_back(key);
  }
}

}  // namespace

const Ease* FindEase(const std::string& name) {
  const auto found = Eases.find(name);
  return found == Eases.end() ? nullptr : &found->second;
}

Keys ParseKeys(const std::string& text, int count) {
  Keys keys;
  std::istringstream stream(text);
  for (std::string part; stream >> part;) {
    Key key = ParseKey(part, count);
    if (!keys.empty() && key.time < keys.back().time)
      throw std::runtime_error("\"" + part + "\" comes before the key ahead of it");
    if (Swings.contains(key.ease) && !keys.empty()) {
      AppendSwing(keys, key);
    } else {
      if (Swings.contains(key.ease)) key.ease = "soft";
      keys.push_back(key);
    }
  }
  if (keys.empty()) throw std::runtime_error("there are no keys");
  return keys;
}
