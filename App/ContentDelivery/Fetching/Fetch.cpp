#include "App/ContentDelivery/Fetching/Fetch.h"

#include "App/ContentDelivery/Fetching/Bounds.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

constexpr int DocumentTimeout = 10, PictureTimeout = 60;  // seconds

Task<Bytes> Fetch(WebRequest request, CancellationToken token) {
  const std::string url = request.url;
  if (!url.starts_with("https://") && !url.starts_with("http://")) throw Failure("no web address: " + url);
  WebResponse response = co_await Send(std::move(request), token);
  if (response) co_return std::move(response.body);
  if (response.result == WebResult::DataError) throw Failure(url + ": " + response.error);
  throw NotDelivered(url + ": " + response.error, response.result == WebResult::ProtocolError);
}

}  // namespace

std::string WithoutSlash(const std::string& address) {
  return address.substr(0, address.find_last_not_of('/') + 1);
}

Task<std::string> FetchText(std::string url, CancellationToken token, Progress progress) {
  const WebRequest request{.url = url,
                           .timeoutSeconds = DocumentTimeout,
                           .largestBody = Bounds::DocumentBytes,
                           .onProgress = progress};
  co_return TextOf(co_await Fetch(request, token));
}

Task<Bytes> FetchPictureFile(std::string url, CancellationToken token) {
  return Fetch({.url = std::move(url), .timeoutSeconds = PictureTimeout, .largestBody = Bounds::PictureBytes},
               std::move(token));
}

}  // namespace App::ContentDelivery
