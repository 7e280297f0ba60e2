#pragma once
#include <memory>
#include <vector>

#include "Core/Delegate.h"

namespace Engine {

// Handlers run in the order they were added. While the event is being raised they may add and remove
// handlers and destroy objects, the event's owner too: removed ones are not called any more, added ones
// from the next time on.
template <class... Args>
class Event {
 public:
  using Handler = Delegate<Args...>;

  void Add(Handler handler) { list_->handlers.push_back(std::make_shared<Handler>(std::move(handler))); }
  template <class Owner, class Method>
  void Add(Owner& owner, Method method) {
    Add(Handler(owner, std::move(method)));
  }

  // Removes the last added handler that equals this one, if there is any.
  void Remove(const Handler& handler) {
    auto& handlers = list_->handlers;
    for (std::size_t i = handlers.size(); i-- > 0;)
      if (handlers[i] && *handlers[i] == handler) return Drop(i);
  }
  template <class Owner, class Method>
  void Remove(Owner& owner, Method method) {
    Remove(Handler(owner, method));
  }
  void Clear() {
    for (auto& handler : list_->handlers) handler = nullptr;
    Tidy(*list_);
  }
  bool IsEmpty() const {
    for (const auto& handler : list_->handlers)
      if (handler && *handler) return false;
    return true;
  }

  void Raise(Args... args) const {
    const auto list = list_;
    const std::size_t count = list->handlers.size();
    ++list->raising;
    const Guard guard{*list};
    for (std::size_t i = 0; i < count; ++i) {
      const auto handler = list->handlers[i];  // kept: the list may change meanwhile
      if (handler) (*handler)(args...);
    }
  }
  void operator()(Args... args) const { Raise(args...); }

 private:
  struct List {
    std::vector<std::shared_ptr<const Handler>> handlers;
    int raising = 0;
  };
  struct Guard {
    List& list;
    ~Guard() {
      --list.raising;
      Tidy(list);
    }
  };

  void Drop(std::size_t index) {
    list_->handlers[index] = nullptr;
    Tidy(*list_);
  }
  static void Tidy(List& list) {
    if (list.raising > 0) return;
    std::erase_if(list.handlers, [](const auto& handler) { return !handler || !*handler; });
  }

  std::shared_ptr<List> list_ = std::make_shared<List>();
};

}  // namespace Engine
