#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Things with a `name`, in their order, found by name too. Of equal names the first is found.
template <class T>
class NamedList {
 public:
  T& Add(T item) {
    indexes_.emplace(item.name, int(items_.size()));
    return items_.emplace_back(std::move(item));
  }

  int IndexOf(std::string_view name) const {  // -1 for none
    const auto found = indexes_.find(name);
    return found == indexes_.end() ? -1 : found->second;
  }
  const T* Find(std::string_view name) const {
    const int index = IndexOf(name);
    return index < 0 ? nullptr : &(*this)[index];
  }

  int Count() const { return int(items_.size()); }
  T& operator[](int index) { return items_[std::size_t(index)]; }
  const T& operator[](int index) const { return items_[std::size_t(index)]; }
  auto begin() const { return items_.begin(); }
  auto end() const { return items_.end(); }

 private:
  std::vector<T> items_;
  std::map<std::string, int, std::less<>> indexes_;
};

}  // namespace Engine
