#include "App/Popups/QuestionWindow.h"

#include "App/Popups/RestingPlace.h"
#include "Async/Waits.h"

namespace App::Popups {

void QuestionWindow::AnswersWith(Answer answer, UI::Button& button) {
  button.OnClick(*this, [this, answer, &button] {
    if (_state != State::Asking) return;
    const bool isOnWindow = &button.Object() != &blackout->Object();
    if (isOnWindow) _answeredAt = button.Box().WorldBounds();
    Take(answer);
  });
}

void QuestionWindow::HearBackKey() {
  if (_state == State::Asking || (_state == State::Coming && hearsKeyOnItsWay)) Take(Answer::None);
}

void QuestionWindow::Take(Answer answer) {
  answer == Answer::Yes ? std::invoke(yesSound, *_commonSounds) : _commonSounds->PlaySound_ChooseTap();
  CloseWith(answer);
}

void QuestionWindow::Open() {
  if (_state == State::Coming || _state == State::Asking) return;
  if (_state == State::Away) {
    _backButtonService->Subscribe(*this, &QuestionWindow::HearBackKey);
    window->At(0, awayY);
  }
  Move(State::Coming, [this] { Enter(State::Asking); });
  opening();
}

void QuestionWindow::CloseWith(Answer answer) {
  if (_state == State::Away || _state == State::Going) return;
  _answer = answer;
  Move(State::Going, [this] { Vanish(); });
  closing(answer);
}

void QuestionWindow::Vanish() {
  _backButtonService->Unsubscribe(*this, &QuestionWindow::HearBackKey);
  blackout->Alpha(0);
  Enter(State::Away);
  if (const auto place = std::exchange(_answeredAt, {})) LetRest(*Object().Parent(), *place);
  gone(_answer);
}

void QuestionWindow::Move(State during, std::function<void()> atEnd) {
  constexpr float Seconds = 0.5f;
  const bool comes = during == State::Coming;
  Enter(during);
  _move.Kill();
  _move =
      Sequence(*this)
          .Append(
              UI::SlideYTo(*window, comes ? 0 : awayY, Seconds).Ease(comes ? Ease::OutBack : Ease::InBack))
          .Join(UI::FadeTo(*blackout, comes || staysDarkUntilGone ? darkness : 0, Seconds))
          .OnComplete(std::move(atEnd));
}

void QuestionWindow::Enter(State state) {
  _state = state;
  window->isInteractable = state == State::Asking;
  window->Object().SetActive(IsOpen());
  blackout->Object().SetActive(IsOpen());
}

Task<Answer> QuestionWindow::AskAsync(CancellationToken token) {
  const CancellationSource either({token, Lifetime()});
  Open();
  co_await WaitUntil([this] { return !IsOpen(); }, either.Token());
  co_return _answer;
}

QuestionWindow& BuildQuestionWindow(SceneObject& popup, Vec2 size) {
  UI::RectOf(popup).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  auto& question = popup.AddComponent<QuestionWindow>();
  question.blackout = UI::AddImage(popup, "Blackout").Color(Black.WithAlpha(0)).Stretch().Hide();
  UI::Button& beside = UI::MakeButton(*question.blackout);
  beside.pressedTint = White;
  question.AnswersWith(Answer::None, beside);
  question.window = UI::AddGroup(popup, "Window").Anchor(UI::Center).Size(size).Hide();
  return question;
}

}  // namespace App::Popups
