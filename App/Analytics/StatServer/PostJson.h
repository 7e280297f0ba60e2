#pragma once
#include "Net/WebRequest.h"

namespace App::Analytics {

inline Engine::Task<Engine::WebResponse> PostJson(std::string url, const std::string& json) {
  return Engine::Send({.url = std::move(url),
                       .method = Engine::WebMethod::Post,
                       .body = Engine::Bytes(json.begin(), json.end()),
                       .headers = {{"Content-Type", "application/json"}}});
}

}  // namespace App::Analytics
