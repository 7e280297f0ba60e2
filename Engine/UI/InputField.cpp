#include "UI/InputField.h"

#include <cmath>

#include "Core/Time.h"
#include "Input/EventSystem.h"
#include "Text/Utf8.h"

namespace Engine::UI {

void InputField::SetText(std::string text) {
  text_ = std::move(text);
  Show(isWriting_);
}

void InputField::Show(bool withCaret) {
  const bool isLit = withCaret && std::fmod(Time::Current().unscaledNow, 1.0) < 0.6;
  if (label) label->SetText(isLit ? text_ + "|" : text_);
  if (placeholder) placeholder->Object().SetActive(text_.empty() && !withCaret);
}

void InputField::OnSelect(EventData&) { isWriting_ = IsInteractable(); }

void InputField::OnUpdateSelected(EventData& event) {
  if (!isWriting_) return;
  event.isUsed = true;
  const Input& input = Input::Current();
  std::u32string text = FromUtf8(text_ + input.TypedText());
  if (input.WasPressed(Key::Backspace) && !text.empty()) text.pop_back();
  if (limit > 0 && text.size() > limit) text.resize(limit);
  Write(ToUtf8(text));
  if (input.WasPressed(Key::Enter)) EventSystem::Current()->Select(nullptr);
}

void InputField::Write(std::string text) {
  const bool hasChanged = text != text_;
  SetText(std::move(text));
  if (hasChanged) changed(text_);
}

void InputField::OnDeselect(EventData&) {
  if (!std::exchange(isWriting_, false)) return;
  Show(false);
  endEdit(text_);
}

}  // namespace Engine::UI
