#pragma once
#include <map>
#include <string>

#include "Core/Ref.h"

namespace App::Game {

// A drawn character that can come alive.
class ISpineCharacter : public virtual Engine::Tracked {
 public:
  virtual void Play() = 0;  // its action once, then idle
  virtual float Duration() const = 0;
};

// The characters of the picture: "spine", and "optional" where there is a second one.
class SpinePlayerService : public Engine::Tracked {
 public:
  void AddSpine(const std::string& key, ISpineCharacter& spine) { _spines[key] = spine; }
  void TryPlaySpine(const std::string& key) {
    if (ISpineCharacter* spine = Find(key)) spine->Play();
  }
  float GetAnimationDuration(const std::string& key) const {
    const ISpineCharacter* spine = Find(key);
    return spine ? spine->Duration() : 0;
  }

 private:
  ISpineCharacter* Find(const std::string& key) const {
    const auto found = _spines.find(key);
    return found == _spines.end() ? nullptr : found->second.Get();
  }
  std::map<std::string, Engine::Ref<ISpineCharacter>> _spines;
};

}  // namespace App::Game
