#pragma once
#include "App/ContentDelivery/ContentDeliveryConfiguration.h"
#include "App/ForParents/ForParentsSettings.h"
#include "UI/UI.h"
#include "Workshop/Web/WebContentRequester.h"

namespace Workshop {

using namespace Engine;

// Asks the server for a text and a picture, and writes a big file; shows what came of it.
class Requests : public Component {
 public:
  Required<WebContentRequester> requester{*this, "requester"};
  Required<UI::Label> answer{*this, "answer"};
  Required<UI::Image> picture{*this, "picture"},
      sign{*this, "sign"};  // the sign turns while a file is written

  void AskForText();
  void AskForPicture();
  void WriteBigFile();

  void OnCreated() override;

 private:
  void ShowText(const std::string& text);
  void ShowPicture(const std::string& url, const Shared<Texture>& texture);
  void ShowFailure() { answer->Say("failed"); }
  void EndBigFile(const Path& file, bool isWhole);

  Needs<App::ContentDelivery::ContentDeliveryConfiguration> _content{*this};
  Needs<App::ForParents::ForParentsSettings> _parents{*this};
};

void AddRequests(UI::Canvas& canvas);

}  // namespace Workshop
