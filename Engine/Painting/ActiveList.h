#pragma once
#include <vector>

#include "Core/Ref.h"
#include "Core/Run.h"

namespace Engine {

// A run's active objects of one kind, in the order in which they became active. Each keeps a Ref to the
// list that it joined: when a run ends, the list may be gone first.
template <class T>
class ActiveList : public Tracked {
 public:
  static ActiveList& Current() { return OfRun<ActiveList>(); }

  std::vector<T*> items;

  static Ref<ActiveList> Join(T& item) {
    Current().items.push_back(&item);
    return Current();
  }
  static void Leave(const Ref<ActiveList>& list, T& item) {
    if (list) std::erase(list->items, &item);
  }
};

}  // namespace Engine
