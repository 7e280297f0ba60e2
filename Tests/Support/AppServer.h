#pragma once
#include "Support/LocalServer.h"
#include "Support/ServedPages.h"
#include "Support/ServedShelf.h"
#include "Support/ServedStatistics.h"
#include "Support/ServedVersions.h"

// The servers that the app talks to, in one.
class AppServer {
 public:
  explicit AppServer(const std::filesystem::path& pack, int port = 0) : content(pack), port_(port) {}

  std::string Url() const { return server_.Url(); }

  ServedContent content;
  ServedPages pages{content};
  ServedShelf shelf{content};
  ServedVersions versions;
  ServedStatistics statistics;

 private:
  void DefineAnswers(httplib::Server& library) {
    content.DefineAnswers(library);
    pages.DefineAnswers(library);
    shelf.DefineAnswers(library);
    versions.DefineAnswers(library);
    statistics.DefineAnswers(library);
  }

  int port_;
  LocalServer server_{[this](httplib::Server& library) { DefineAnswers(library); }, port_};
};
