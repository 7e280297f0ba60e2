#include "Workshop/Motion/PanelMoves.h"

#include "Motion/ObjectTweens.h"
#include "Workshop/Services/Collections.h"

namespace Workshop {
namespace {

using namespace Engine;

constexpr float Seconds = 0.3f;

void ChangePlaces(SceneObject& first, SceneObject& second, float duration, const EaseFunction& ease,
                  std::vector<Tween>& moves) {
  const Vec2 from = first.Place().LocalPosition().XY(), to = second.Place().LocalPosition().XY();
  moves.push_back(MoveLocalTo(first, to, duration).Ease(ease));
  moves.push_back(MoveLocalTo(second, from, duration).Ease(ease));
}

// Ends when an object goes while it is moving.
Task<> Shuffle(std::vector<Ref<SceneObject>> items, int count, float duration, EaseFunction ease) {
  for (int cycle = 0; cycle < count; ++cycle) {
    std::erase_if(items, [](const auto& item) { return !item; });
    Collections::Shuffle(items);
    std::vector<Tween> moves;
    for (std::size_t i = 0; i + 1 < items.size(); i += 2)
      ChangePlaces(*items[i], *items[i + 1], duration, ease, moves);
    for (const Tween& move : moves) co_await move.End();
  }
}

}  // namespace

void ShowWithScale(SceneObject& item) {
  item.Place().SetLocalScale(0);
  item.SetActive(true);
  CompleteTweens(item);
  ScaleTo(item, 1, Seconds).Ease(Ease::OutSine);
}

void HideWithScale(SceneObject& item) {
  CompleteTweens(item);
  ScaleTo(item, 0, Seconds).Ease(Ease::InSine).OnComplete([&item] {
    item.Place().SetLocalScale(1);
    item.SetActive(false);
  });
}

void ShuffleAnimation(std::vector<Ref<SceneObject>> items, int count, float duration,
                      const EaseFunction& ease) {
  Shuffle(std::move(items), count, duration, ease).Forget();
}

}  // namespace Workshop
