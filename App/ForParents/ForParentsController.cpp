#include "App/ForParents/ForParentsController.h"

#include "App/ParentSettings/ParentsAreaEvents.h"
#include "Async/Waits.h"

namespace App::ForParents {

using ParentSettings::ParentsAreaEvents;

void ForParentsController::OnCreated() {
  _backButtonService->Subscribe(*this, &ForParentsController::OnBackButtonClick);
  _sceneLoader->AddPostLoadTask(Open());
  ParentsAreaEvents::Current().OnForParentsOpen();
}

void ForParentsController::OnDestroyed() {
  _backButtonService->Unsubscribe(*this, &ForParentsController::OnBackButtonClick);
}

Task<> ForParentsController::Open() {
  _settings->ApplyOrientation();
  UpdateContent().Forget();
  co_await NextFrame(Lifetime());  // laid out as it will be seen
  co_await NextFrame(Lifetime());
}

Task<> ForParentsController::UpdateContent() {
  _preloader->Show();
  co_await _contentUpdate->Run(Lifetime());
  _preloader->Hide();
}

void ForParentsController::AddPage(MenuItemAdjuster& item, SceneObject& page) {
  item.Page = page;
  page.SetActive(false);
  item._button->button->OnClick(*this, [this, &item] { ShowPage(item); });
}

void ForParentsController::ShowPage(MenuItemAdjuster& item) {
  if (_activeItem.Get() == &item) return;
  if (_activeItem) _activeItem->ResetItem();
  _activeItem = item;
  item.Activate();
  UI::ScrollRect& pages = *_menu->pages;
  pages.Stop();
  pages.content = UI::RectOf(*item.Page);
  pages.content->At({0, 0});
  if (_menu->menu->Object().IsActive()) _menu->SwitchMenu();
}

void ForParentsController::OnBackButtonClick() {
  if (_sceneLoader->IsLoadingScreenActive()) return;
  _clickSound.Play();
  ParentsAreaEvents::Current().OnForParentsClose();
  const auto turnBack = [settings = &*_settings] { return settings->ResetOrientation(), Finished(); };
  _sceneLoader->LoadScene("ModeMenu", nullptr, turnBack).Forget();
}

}  // namespace App::ForParents
