#include "App/Painting/Progress/ReadSurface.h"

#include <algorithm>

#include "Async/Background.h"
#include "Async/Waits.h"
#include "Scene/AppEvents.h"

namespace App::Painting {

using namespace Engine;

Task<SurfacePixels> ReadSurface(Ref<PaintableTexture> surface, CancellationToken token) {
  constexpr int PixelsInFrame = 1 << 18;
  surface->ExecuteCommands();
  const std::uint64_t version = surface->Version();
  const int width = surface->Width(), height = surface->Height();
  const int rows = std::max(1, PixelsInFrame / width);
  // Getting so much memory takes longer than filling it.
  const auto image =
      co_await RunInBackground([width, height] { return std::make_shared<Image>(width, height); });
  for (int y = 0; y < height && surface && surface->Version() == version; y += rows) {
    const Image part = surface->CurrentTexture()->Read(0, y, width, std::min(rows, height - y));
    std::ranges::copy(part.bytes, image->Row(y));
    if (!AppEvents::Current().isGoingToPause) co_await NextFrame(token);
  }
  if (!surface) throw Cancelled();  // its scene has ended
  surface->ExecuteCommands();
  if (surface->Version() != version) *image = surface->CurrentTexture()->Read();
  co_return SurfacePixels{image, surface->Version()};
}

}  // namespace App::Painting
