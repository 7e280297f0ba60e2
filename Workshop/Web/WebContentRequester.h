#pragma once
#include "Async/Task.h"
#include "Core/Event.h"
#include "Graphics/Texture.h"
#include "Net/WebRequest.h"
#include "Scene/Component.h"

namespace Workshop {

// Plain web calls for an object of a scene. Each text or post ends with one event; a picture that doesn't
// come raises none.
class WebContentRequester : public Engine::Component {
 public:
  Engine::Event<const std::string&> onRequestSuccess;  // with the answer
  Engine::Event<> onRequestFail;
  Engine::Event<const std::string&, const Engine::Shared<Engine::Texture>&>
      onTextureRequestSuccess;  // with its address

  void SendRequest(const std::string& url);
  void DownloadImage(const std::string& path);  // on the content domain of AppStorage
  void SendPostRequest(const std::string& url, const std::string& json);

 private:
  Engine::Task<> Ask(Engine::WebRequest request, std::string kind);
  Engine::Task<> AskForTexture(std::string url);
};

}  // namespace Workshop
