#pragma once
#include <cstddef>
#include <utility>

#include "Core/Failure.h"
#include "Core/Random.h"
#include "Core/Run.h"

namespace Workshop {

namespace ListExtension {

template <class List>
List Copy(const List& list) {
  return list;
}

// Draws from the whole list at every step, so some orders come out more often than others.
template <class List>
void Shuffle(List& list) {
  for (std::size_t n = list.size(); n > 1;) {
    const int k = Engine::OfRun<Engine::Random>().Range(0, int(list.size()));
    --n;
    std::swap(list[std::size_t(k)], list[n]);
  }
}

}  // namespace ListExtension

namespace ListExtensions {

template <class List>
auto& GetRandomElement(List& list) {
  if (list.empty()) throw Engine::Failure("an empty list has no random element");
  return list[std::size_t(Engine::OfRun<Engine::Random>().Range(0, int(list.size())))];
}

}  // namespace ListExtensions

namespace Collections {

// Every order is equally likely.
template <class List>
void Shuffle(List& list) {
  Engine::Random random = Engine::OfRun<Engine::Random>().Another();
  for (std::size_t n = list.size(); n > 1;) {
    const int k = random.Range(0, int(n));
    --n;
    std::swap(list[std::size_t(k)], list[n]);
  }
}

}  // namespace Collections

namespace ActionsUtils {

// Every order is equally likely.
template <class List>
List& ShuffleList(List& list) {
  for (std::size_t i = 0; i < list.size(); ++i) {
    const int j = Engine::OfRun<Engine::Random>().Range(int(i), int(list.size()));
    std::swap(list[i], list[std::size_t(j)]);
  }
  return list;
}

}  // namespace ActionsUtils
}  // namespace Workshop
