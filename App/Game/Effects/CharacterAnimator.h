#pragma once
#include <map>
#include <string>

#include "Core/Ref.h"

namespace App::Game {

// A drawn character that can come alive.
class IAnimatedCharacter : public virtual Engine::Tracked {
 public:
  virtual void Play() = 0;  // its action once, then idle
  virtual float Duration() const = 0;
};

// The characters of the picture: "spine", and "optional" where there is a second one.
class CharacterAnimator : public Engine::Tracked {
 public:
  void AddFigure(const std::string& key, IAnimatedCharacter& figure) { _figures[key] = figure; }
  void TryPlayFigure(const std::string& key) {
    if (IAnimatedCharacter* figure = Find(key)) figure->Play();
  }
  float GetAnimationDuration(const std::string& key) const {
    const IAnimatedCharacter* figure = Find(key);
    return figure ? figure->Duration() : 0;
  }

 private:
  IAnimatedCharacter* Find(const std::string& key) const {
    const auto found = _figures.find(key);
    return found == _figures.end() ? nullptr : found->second.Get();
  }
  std::map<std::string, Engine::Ref<IAnimatedCharacter>> _figures;
};

}  // namespace App::Game
