#include "Workshop/Shelf/StoreSheet.h"

#include "Workshop/Bench.h"
#include "Workshop/Shelf/AppStoreHandler.h"

namespace Workshop {
namespace {

class StoreSheet : public Component {
 public:
  void Open() { _appStore->SetPortraitModeAsync().Forget(); }
  void Close() { ReceiverAnswerFromAppStore::Instance().AppStoreClosed(""); }
  void OnDestroyed() override { Close(); }

 private:
  std::shared_ptr<AppStoreHandler> _appStore = MakeTracked<AppStoreHandler>();
};

}  // namespace

void BuildStoreSheet(SceneObject&, UI::Canvas& canvas) {
  auto& self = canvas.Object().AddComponent<StoreSheet>();
  UI::Stack& column = UI::AddColumn(canvas, "Buttons").Spacing(30).At(0, -60).Size(560, 290);
  AddTextButton(column, "OpenStore", "Turn as for a store").OnClick(self, &StoreSheet::Open);
  AddTextButton(column, "CloseStore", "The store is closed").OnClick(self, &StoreSheet::Close);
}

}  // namespace Workshop
