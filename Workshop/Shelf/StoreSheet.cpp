#include "Workshop/Shelf/StoreSheet.h"

#include "App/OtherApps/ShelfExtensions.h"
#include "Workshop/Bench.h"
#include "Workshop/Shelf/AppStoreHandler.h"

namespace Workshop {
namespace {

constexpr const char* Link = "https://store.example/app/id42?ct=summer&pt=7";

class StoreSheet : public Component {
 public:
  Required<UI::Label> answer{*this, "answer"};

  void Open() { _appStore->SetPortraitModeAsync().Forget(); }
  void Close() { ReceiverAnswerFromAppStore::Instance().AppStoreClosed(""); }
  Task<> TryOverlay() {
    co_await AppStoreHandler::ShowStoreOverlay(_app.appId, _app.campaignToken, _app.providerToken);
    co_await AppStoreHandler::DismissStoreOverlay();
    co_await AppStoreHandler::OpenAppInStore(_app.appId, _app.campaignToken, _app.providerToken);
    answer->Say(AppStoreHandler::CanShowStoreOverlay() ? "It was shown over the app."
                                                       : "This system shows no store over the app.");
  }

  void OnStart() override {
    answer->Say(std::string(Link) + "\nis app " + std::to_string(_app.appId) + ", campaign " +
                _app.campaignToken + ", provider " + _app.providerToken);
  }
  void OnDestroyed() override { Close(); }

 private:
  const App::OtherApps::ShelfExtensions::AppStoreUrlParams _app =
      App::OtherApps::ShelfExtensions::ParseAppStoreUrl(Link);
  std::shared_ptr<AppStoreHandler> _appStore = MakeTracked<AppStoreHandler>();
};

}  // namespace

void BuildStoreSheet(SceneObject&, UI::Canvas& canvas) {
  auto& self = canvas.Object().AddComponent<StoreSheet>();
  KeepWidth(canvas, 1040);
  self.answer = UI::AddText(canvas, "Answer").At(0, 240).Size(1000, 120).FitFont(38).Color(Ink);
  UI::Stack& column = UI::AddColumn(canvas, "Buttons").Spacing(30).At(0, -100).Size(560, 450);
  AddTextButton(column, "OpenStore", "Turn as for a store").OnClick(self, &StoreSheet::Open);
  AddTextButton(column, "CloseStore", "The store is closed").OnClick(self, &StoreSheet::Close);
  AddTextButton(column, "Overlay", "The store over the app").OnClick(self, &StoreSheet::TryOverlay);
}

}  // namespace Workshop
