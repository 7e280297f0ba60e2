#pragma once
#include "App/OtherApps/ShelfScene.h"

// Two older pages with the maker's other apps. Like the app's own they need a server.
namespace Workshop {

using namespace Engine;

// For a page of the parents' area: it shows what there is; nothing of it opens.
class ShelfForParents : public App::OtherApps::ShelfList {
 public:
  void OnCreated() override { closeButton->OnClick(*this, &ShelfForParents::OnClosePressed); }
  void OnStart() override;

 private:
  void LoadAllShelfItems();
  void OnClosePressed();
};

// The app's shelf as it was before: it goes back to where its visitor came from.
class ShelfScene : public App::OtherApps::ShelfScene {
 public:
  static Event<>& OnCustomTransitionRequested() { return OfRun<Requests>().transition; }

  void OnStart() override;
  static void ShowNoInternetAlert();

 protected:
  void Leave() override;

 private:
  struct Requests {
    Event<> transition;
  };
};

// In the app its intro does that, long before a shelf is opened.
void FetchShelves();

// The scenes "ShelfForParents" and "OlderShelf".
void DefineOlderShelves();

}  // namespace Workshop
