#pragma once
#include "App/Menus/NewContentNotificationsService.h"
#include "App/Menus/ScrollPositionSaverService.h"

namespace Workshop {

using namespace Engine;

// Services for a menu that is tried alone. They remember nothing.

class MockNewContentNotificationsService : public App::Menus::INewContentNotificationsService {
 public:
  explicit MockNewContentNotificationsService(bool answer) : _answer(answer) {}

 private:
  bool IsNew(std::int32_t) const override { return _answer; }
  void Save(std::int32_t) override {}
  bool _answer;
};

class MockScrollPositionSaverService : public App::Menus::IScrollPositionSaverService {
 public:
  void AppendToSavePositionKey(const std::string&) override {}
  void TryRestoreScrollPosition() override {}
  void SaveScrollPosition(const UI::RectTransform&) override {}
};

}  // namespace Workshop
