#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

namespace Toolkit {

class IAlertPlatformAdapter;

struct AlertButton {
  std::string Title;
  std::function<void()> Handler;
};

// A short message of the system with up to three buttons:
//   Alert("Skip?", "").SetPositiveButton("Yes", skip).SetNegativeButton("No", nullptr).Show();
struct Alert {
  std::optional<std::string> Title, Message;
  std::optional<AlertButton> PositiveButton, NegativeButton, NeutralButton;
  std::shared_ptr<IAlertPlatformAdapter> Adapter;  // none: the manager's
  bool Cancelable = true;
  std::function<void()> OnDismiss;  // always once, however it ended
  std::function<void()> OnCancel;

  Alert(std::optional<std::string> title, std::optional<std::string> message)
      : Title(std::move(title)), Message(std::move(message)) {}

  Alert& SetPositiveButton(std::string title, std::function<void()> handler);
  Alert& SetNegativeButton(std::string title, std::function<void()> handler);
  Alert& SetOnDismiss(std::function<void()> handler);
  Alert& SetOnCancel(std::function<void()> handler);

  void Show() const;
};

}  // namespace Toolkit
