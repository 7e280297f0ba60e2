#include "Workshop/Web/Requests.h"

#include "Motion/ObjectTweens.h"
#include "Toolkit/Storage/AppStorage.h"
#include "Workshop/Bench.h"
#include "Workshop/Files/BigFileTransfer.h"
#include "Workshop/Web/WebRequestExtensions.h"

namespace Workshop {

using namespace Toolkit;

void Requests::OnCreated() {
  requester->onRequestSuccess.Add(*this, &Requests::ShowText);
  requester->onRequestFail.Add(*this, &Requests::ShowFailure);
  requester->onTextureRequestSuccess.Add(*this, &Requests::ShowPicture);
}

void Requests::AskForText() {
  requester->SendRequest(_content->GetRemoteFileUrl(App::ContentDelivery::CatalogueFile));
}

void Requests::AskForPicture() {
  if (AppStorage::CdnDomain().empty()) AppStorage::SetDomain(_parents->website + "/parents");
  requester->DownloadImage("Draw1.png");
}

void Requests::ShowText(const std::string& text) {
  answer->Say(std::to_string(text.size()) + " letters: " + text.substr(0, 60));
}

void Requests::ShowPicture(const std::string&, const Shared<Texture>& texture) {
  picture->Sprite(MakeShared<Sprite>(texture)).Color(White);
}

void Requests::WriteBigFile() {
  if (sign->Object().IsActiveSelf()) return;
  constexpr std::size_t Size = std::size_t{32} << 20;
  sign->Object().SetActive(true);
  const Path file = AppStorage::GetPath(AppSection::Gameplay, "Big", ".bin");
  BigFileTransfer::WriteAllBytesAsync(Bytes(Size), file, [self = Ref(*this), file](bool isWhole) {
    if (self) self->EndBigFile(file, isWhole);
  }).Forget();
}

void Requests::EndBigFile(const Path& file, bool isWhole) {
  sign->Object().SetActive(false);
  answer->Say(isWhole ? "whole" : "failed");
  Files::Delete(file);
}

void AddRequests(UI::Canvas& canvas) {
  auto& self = canvas.Object().AddComponent<Requests>();
  self.requester = canvas.Object().AddComponent<WebContentRequester>();
  self.answer = UI::AddText(canvas, "Answer", "?").At(340, -90).Size(620, 120).FitFont(34).Color(Ink);
  self.picture = UI::AddImage(canvas, "Picture").At(220, -290).Size(240, 240).Color(Clear);
  self.sign = UI::AddImage(canvas, "Sign", "UI/Spinner").At(500, -290).Hide();
  RotateBy(self.sign->Object(), -360, 1).Ease(Ease::Linear).Loops(-1);
  const char* isOld = WebRequestExtensions::IsAndroidOldVersion() ? "yes" : "no";
  UI::AddText(canvas, "OldAndroid", std::string("An Android before 8.0: ") + isOld)
      .Dock(UI::TopRight)
      .At(-30, -50)
      .Size(560, 60)
      .FitFont(34)
      .Color(Ink);
  UI::Stack& column = UI::AddColumn(canvas, "Requests").Spacing(30).At(-340, -230).Size(560, 480);
  AddTextButton(column, "AskForText", "Ask for a text").OnClick(self, &Requests::AskForText);
  AddTextButton(column, "AskForPicture", "Ask for a picture").OnClick(self, &Requests::AskForPicture);
  AddTextButton(column, "BigFile", "Write a big file").OnClick(self, &Requests::WriteBigFile);
}

}  // namespace Workshop
