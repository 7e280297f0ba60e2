#pragma once
#include <concepts>
#include <string>
#include <typeinfo>

#include "Core/Failure.h"
#include "Core/Tracked.h"

namespace Engine {

// A checked handle: reads as none from the moment its object was destroyed; using it then is a failure.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}  // NOLINT: nullptr stands for none
  Ref(T& object)          // NOLINT: a handle is made wherever an object is given
    requires std::derived_from<T, Tracked>
      : life_(object.LifeRecord()), object_(&object) {}
  Ref(T* object)  // NOLINT
    requires std::derived_from<T, Tracked>
  {
    if (object) *this = Ref(*object);
  }
  template <class U>
    requires std::convertible_to<U*, T*>
  Ref(const Ref<U>& other) : life_(other.LifeRecord()), object_(other.Raw()) {}  // NOLINT

  explicit operator bool() const { return life_ && life_->alive; }
  T* Get() const { return *this ? object_ : nullptr; }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (!*this)
      throw Failure(std::string(life_ ? "destroyed" : "missing") + " object used: " + typeid(T).name());
    return *object_;
  }
  template <class U>
  bool operator==(const Ref<U>& other) const {
    return IdOrNone() == other.IdOrNone();
  }
  bool operator==(std::nullptr_t) const { return !*this; }

  ObjectId IdOrNone() const { return *this ? life_->id : 0; }
  const std::shared_ptr<Tracked::Life>& LifeRecord() const { return life_; }
  T* Raw() const { return object_; }

 private:
  std::shared_ptr<Tracked::Life> life_;
  T* object_ = nullptr;
};

}  // namespace Engine
