#pragma once
#include <cstdint>
#include <string>

namespace App::Menus {

// Remembers which content the child has been shown, so that the rest can wear a badge. A new version is new
// content.
class INewContentNotificationsService {
 public:
  virtual ~INewContentNotificationsService() = default;

  template <class Content>
  bool HasNewContent(const Content& content) const {
    return IsNew(content.GetHashCode());
  }
  template <class Content>
  void SaveVersion(const Content& content) {
    Save(content.GetHashCode());
  }

 private:
  virtual bool IsNew(std::int32_t hash) const = 0;
  virtual void Save(std::int32_t hash) = 0;
};

class NewContentNotificationsService : public INewContentNotificationsService {
  bool IsNew(std::int32_t hash) const override;
  void Save(std::int32_t hash) override;
};

}  // namespace App::Menus
