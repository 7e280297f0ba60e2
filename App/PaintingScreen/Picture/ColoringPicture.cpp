#include "App/PaintingScreen/Picture/ColoringPicture.h"

#include "Assets/Resources.h"
#include "Assets/TemplateReference.h"
#include "Graphics/SpriteRenderer.h"
#include "Physics/Collider.h"
#include "Storage/Json.h"

namespace App::PaintingScreen {
namespace {

constexpr const char* Background = "background";
constexpr const char* Lines = "lines";
constexpr Vec2 BeyondEveryScreen{60, 40};

}  // namespace

Task<> ColoringPicture::LoadLayersAsync(CancellationToken token) {
  const auto& data = Object().Get<TemplateData>();
  const Page page = FromJson<Page>(*data.text);
  const std::string folder = FolderOfName(data.name);
  std::vector<Task<std::shared_ptr<PictureLayer>>> loads;
  for (const Part& part : page.parts) loads.push_back(Resources::LoadAsync<PictureLayer>(folder + part.name));
  for (std::size_t i = 0; i < loads.size(); ++i) {
    const auto layer = co_await loads[i];
    token.ThrowIfCancelled();
    if (!layer) throw Failure("the picture " + folder + " has no part " + page.parts[i].name);
    AddLayer(page.parts[i], *layer, int(i));
  }
}

void ColoringPicture::AddLayer(const Part& part, const PictureLayer& layer, int order) {
  const bool isBackground = part.name == Background;
  Object().AddChild(isBackground ? BackgroundMaskName : part.name, [&](SceneObject& object) {
    object.Place().SetLocalPosition({part.x / 100, part.y / 100, 0});
    auto& renderer = object.AddComponent<SpriteRenderer>();
    renderer.SetSprite(layer.picture);
    renderer.SetSortingOrder(part.name == Lines ? LinesOrder : order);
    if (part.name == Lines) return;
    renderer.SetEnabled(false);  // white on a white page
    object.AddComponent<PolygonCollider>().SetRings(layer.shape);
    // A stroke that comes in from beside the page belongs to the background, too.
    if (isBackground) object.AddComponent<BoxCollider>().SetSize(BeyondEveryScreen);
  });
}

void DefineColoringPicture() {
  Templates::Current().Define("ColoringPicture",
                              [](SceneObject& picture) { picture.AddComponent<ColoringPicture>(); });
}

}  // namespace App::PaintingScreen
