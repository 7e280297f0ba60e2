#include "Workshop/Web/WebContentRequester.h"

#include "Async/Background.h"
#include "Core/Failure.h"
#include "Core/Log.h"
#include "Toolkit/Storage/AppStorage.h"
#include "Workshop/Web/WebRequestExtensions.h"

namespace Workshop {

using namespace Engine;

constexpr std::size_t LargestPicture = std::size_t{16} << 20;

void WebContentRequester::SendRequest(const std::string& url) { Ask({.url = url}, "GET").Forget(); }

void WebContentRequester::DownloadImage(const std::string& path) {
  AskForTexture(Toolkit::AppStorage::CdnDomain() + "/" + path).Forget();
}

void WebContentRequester::SendPostRequest(const std::string& url, const std::string& json) {
  Ask({.url = url,
       .method = WebMethod::Post,
       .body = Bytes(json.begin(), json.end()),
       .headers = {{"Content-Type", "application/json"}}},
      "POST")
      .Forget();
}

Task<> WebContentRequester::Ask(WebRequest request, std::string kind) {
  const std::string name = request.url.substr(request.url.rfind('/') + 1);
  const WebResponse response =
      co_await Send(WebRequestExtensions::WithCertificateHandlerIfNeeded(std::move(request)), Lifetime());
  if (response) {
    Log::Info(kind + " response: " + response.Text());
    co_return onRequestSuccess.Raise(response.Text());
  }
  const char* what = response.result == WebResult::ProtocolError ? ": HTTP Error: " : ": Error: ";
  Log::Error(name + what + response.error);
  onRequestFail.Raise();
}

Task<> WebContentRequester::AskForTexture(std::string url) {
  const WebResponse response = co_await Send({.url = url, .largestBody = LargestPicture}, Lifetime());
  if (!response) co_return Log::Error(response.error);
  try {
    const Image image = co_await RunInBackground([file = response.body] { return DecodeImage(file); });
    if (IsAlive()) onTextureRequestSuccess.Raise(url, MakeShared<Texture>(image));
  } catch (const Failure& failure) {
    Log::Error(url + ": " + failure.what());
  }
}

}  // namespace Workshop
