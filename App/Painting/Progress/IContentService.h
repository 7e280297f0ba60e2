#pragma once
#include <string>

namespace App::Painting {

// The picture that was chosen in the menu; the same as long as its scene lives.
struct IContentService {
  virtual ~IContentService() = default;
  virtual std::string FileName() const = 0;  // of its save folder
  virtual std::string AnalyticsName() const { return FileName(); }
};

struct IContentServiceProvider {
  virtual ~IContentServiceProvider() = default;
  virtual IContentService& ContentService() = 0;
};

// Of a mode that has a content service of its own.
template <class Service>
class ContentServiceProvider : public IContentServiceProvider {
 public:
  explicit ContentServiceProvider(Service& contentService) : _contentService(contentService) {}
  IContentService& ContentService() override { return _contentService; }

 private:
  Service& _contentService;
};

}  // namespace App::Painting
