#include "UI/Canvases.h"

#include <algorithm>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Graphics/Screen.h"
#include "UI/FollowScreen.h"
#include "UI/Layout.h"

namespace Engine::UI {

Canvases& Canvases::Current() { return OfRun<Canvases>(); }

Canvases::Canvases() {
  FrameLoop::Current().At(Phase::Layout).Add(*this, &Canvases::Settle);
  FrameRenderer::Current().overlays.Add(*this, &Canvases::Draw);
  Screen::Current().changed.Add(*this, &Canvases::FollowScreen);
}

void Canvases::FollowScreen() {
  Settle();
  followedScreen();
}

void Canvases::Settle() {
  for (Canvas* canvas : std::vector(canvases_)) canvas->Fit();
  Layouts::Current().Arrange();
}

void Canvases::Draw(RenderTarget& target) {
  std::vector<Canvas*> overlays;
  for (Canvas* canvas : canvases_)
    if (canvas->HasOwnOrder() && !canvas->GetCamera()) overlays.push_back(canvas);
  std::ranges::sort(overlays, {},
                    [](const Canvas* canvas) { return std::pair(canvas->SortingOrder(), canvas->Id()); });
  list_.Clear();
  for (const Canvas* canvas : overlays) canvas->Draw(list_);
  list_.Regroup();
  list_.Draw(target);
}

void FollowScreen(const Delegate<>& fit) {
  fit();
  Canvases::Current().followedScreen.Add(fit);
}

void CanvasRenderer::AddTo(DrawList& list) {
  if (const auto* canvas = Object().GetComponent<Canvas>()) canvas->Draw(list);
}

}  // namespace Engine::UI
