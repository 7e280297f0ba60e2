#pragma once
#include <string>

#include "UI/ScrollRect.h"

namespace App::Menus {

using namespace Engine;

// Scrolls a menu back to where the child was in it, as long as the app runs.
class IScrollPositionSaverService {
 public:
  virtual ~IScrollPositionSaverService() = default;
  virtual void AppendToSavePositionKey(const std::string& valueToAppend) = 0;  // once, before the others
  virtual void TryRestoreScrollPosition() = 0;                                 // when the cards are there
  virtual void SaveScrollPosition(const UI::RectTransform& transformToFocus) = 0;
};

class ScrollPositionSaverService : public IScrollPositionSaverService {
 public:
  // The menu is named by its scene.
  ScrollPositionSaverService(const std::string& menu, Ref<UI::ScrollRect> scrollRect)
      : _scrollRect(std::move(scrollRect)), _savedPositionPrefix("scrollPosition" + menu) {}

  void AppendToSavePositionKey(const std::string& valueToAppend) override {
    _savedPositionPrefix += valueToAppend;
  }
  void TryRestoreScrollPosition() override;
  void SaveScrollPosition(const UI::RectTransform& transformToFocus) override;

 private:
  std::string Key() const { return _savedPositionPrefix + "X"; }

  Ref<UI::ScrollRect> _scrollRect;
  std::string _savedPositionPrefix;
};

namespace ScrollViewFunctions {

// The normalised position that brings an item, or a point counted from the content's lower left corner, to
// the view's middle. What can't be scrolled stays as it is.
Vec2 CalculateFocusedScrollPosition(const UI::ScrollRect& scrollView, const UI::RectTransform& item);
Vec2 CalculateFocusedScrollPosition(const UI::ScrollRect& scrollView, Vec2 focusPoint);

}  // namespace ScrollViewFunctions

}  // namespace App::Menus
