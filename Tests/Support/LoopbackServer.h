#pragma once
#include <httplib.h>

#include <cstdlib>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// A server on this machine with the files that a test puts into it; anything else is a 404.
class LoopbackServer {
 public:
  LoopbackServer() {
    setenv("no_proxy", "127.0.0.1", 1);
    server_.Get(".*", [this](const auto& request, auto& response) { Answer(request, response); });
    server_.Post(".*", [this](const auto& request, auto& response) { Answer(request, response); });
    port_ = server_.bind_to_any_port("127.0.0.1");
    thread_ = std::thread([this] { server_.listen_after_bind(); });
    while (!server_.is_running()) std::this_thread::yield();
  }
  ~LoopbackServer() {
    server_.stop();
    thread_.join();
  }

  std::string Url(const std::string& path = "") const {
    return "http://127.0.0.1:" + std::to_string(port_) + path;
  }

  void Put(const std::string& path, std::string content) {
    const std::lock_guard lock(mutex_);
    files_[path] = std::move(content);
  }
  // "GET /a.json", with what was posted after another space.
  std::vector<std::string> Requests() {
    const std::lock_guard lock(mutex_);
    return requests_;
  }
  // For answers of another kind; set up before the first request.
  httplib::Server& Library() { return server_; }

 private:
  void Answer(const httplib::Request& request, httplib::Response& response) {
    const std::lock_guard lock(mutex_);
    requests_.push_back(request.method + " " + request.path +
                        (request.body.empty() ? "" : " " + request.body));
    const auto file = files_.find(request.path);
    if (file == files_.end())
      response.status = 404;
    else
      response.set_content(file->second, "application/octet-stream");
  }

  httplib::Server server_;
  std::thread thread_;
  std::mutex mutex_;
  std::map<std::string, std::string> files_;
  std::vector<std::string> requests_;
  int port_ = 0;
};
