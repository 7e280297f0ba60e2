#pragma once
#include <httplib.h>

#include <condition_variable>
#include <mutex>
#include <string>
#include <vector>

// A statistics server: takes every event that is one, and remembers it. Whoever asks for experiments gets
// variant "b" of each.
class ServedStatistics {
 public:
  void DefineAnswers(httplib::Server& library);

  std::vector<std::string> Taken();  // a line of JSON each

  // From now on the line is dead: what comes in waits for an answer, and is lost when the line comes back.
  void CutLine();
  void WaitUntilSomethingCame();
  void MendLine();

 private:
  void Answer(const httplib::Request& request, httplib::Response& response);
  bool IsLost();

  std::mutex mutex_;
  std::condition_variable changed_;
  std::vector<std::string> taken_;
  int lost_ = 0;
  bool isCut_ = false;
};
