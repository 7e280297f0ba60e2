#pragma once
#include <curl/curl.h>

#include <array>
#include <atomic>

#include "Net/PartialFile.h"
#include "Net/WebRequest.h"

namespace Engine {

class Background;

// One request on its way.
class Transfer {
 public:
  Transfer(WebRequest request, Background& background);
  ~Transfer();
  Transfer(const Transfer&) = delete;

  CURL* Handle() const { return handle_; }
  // Any thread. Nothing is reported any more.
  void Abort() { isAborted_ = true; }
  // On the transfers' thread, when the library has ended it.
  void Close(CURLcode code);

  const WebRequest& Request() const { return request_; }
  WebResponse& Response() { return response_; }
  const CompletionSource<WebResponse>& End() const { return end_; }  // main thread

 private:
  static std::size_t OnBody(char* bytes, std::size_t size, std::size_t count, void* self);
  static std::size_t OnHeader(char* bytes, std::size_t size, std::size_t count, void* self);
  static int OnProgress(void* self, curl_off_t total, curl_off_t now, curl_off_t, curl_off_t);
  void SetUp();
  void SetMethod();
  void ReportProgress(float value);
  int Status() const;
  bool Take(ByteView piece);
  void Finish();
  void Fail(WebResult result, std::string error);

  WebRequest request_;
  WebResponse response_;
  CompletionSource<WebResponse> end_;
  Background& background_;
  CURL* handle_ = curl_easy_init();
  curl_slist* headers_ = nullptr;
  std::string statusLine_;
  std::array<char, CURL_ERROR_SIZE> error_{};
  std::atomic<bool> isAborted_ = false;
  float reported_ = 0;
  std::size_t received_ = 0;
  PartialFile file_{request_.toFile};
};

}  // namespace Engine
