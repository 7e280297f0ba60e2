#pragma once
#include <httplib.h>

#include <atomic>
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

  std::atomic<int> secondsToAnswer = 0;

  // From now on the line is dead: whoever sends waits for an answer, and gets none when the line comes back.
  enum class Cut { Nowhere, BeforeItComes, BeforeTheAnswer };
  void CutLine(Cut where);
  void WaitUntilSomethingCame();
  void MendLine();

 private:
  void Answer(const httplib::Request& request, httplib::Response& response);
  std::string Take(const std::string& body);
  bool IsLost(Cut where);

  std::mutex mutex_;
  std::condition_variable changed_;
  std::vector<std::string> taken_;
  int lost_ = 0;
  Cut cut_ = Cut::Nowhere;
};
