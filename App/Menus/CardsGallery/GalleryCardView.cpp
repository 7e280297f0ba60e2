#include "App/Menus/CardsGallery/GalleryCardView.h"

#include <algorithm>

#include "Storage/Folders.h"

namespace App::Menus {

void GalleryCardView::Init(const ICardData& data, std::shared_ptr<IIconShowStrategy> iconShowStrategy) {
  _iconShowStrategy = std::move(iconShowStrategy);
  _data = &data;
  button->OnClick(*this, &GalleryCardView::Select);
  LoadIcon(data);
}

Path GalleryCardView::IconPath(const ICardData& data) const {
  return Folders::Current().SavesFolder(_mode->saves, data.FileName()) / "icon.png";
}

void GalleryCardView::LoadIcon(const ICardData& data) {
  const Path path = IconPath(data);
  defaultIconImage->SetSprite(data.Icon());
  if (!_drawnPictures->MayHave(path)) return;
  defaultIconImage->Object().SetActive(false);
  LoadIconAsync(path, Lifetime()).Forget();
}

Task<> GalleryCardView::LoadIconAsync(Path path, CancellationToken token) {
  const Shared<Sprite> drawing = co_await _drawnPictures->LoadAsync(path, token);
  token.ThrowIfCancelled();
  if (!drawing) co_return defaultIconImage->Object().SetActive(true);
  loadedIconImage->SetSprite(PageFor(loadedIconImage->Box().Size(), drawing));
  const auto strategy = std::exchange(_iconShowStrategy, std::make_shared<EnableShowStrategy>());
  co_await strategy->ShowIcon(loadedIconImage, token);
}

Shared<Sprite> GalleryCardView::PageFor(Vec2 frame, const Shared<Sprite>& icon) {
  const Vec2 size = icon->PixelSize();
  const float height = std::min(size.y, size.x * frame.y / frame.x);
  return MakeShared<Sprite>(icon->GetTexture(), Engine::Rect{0, (size.y - height) / 2, size.x, height});
}

}  // namespace App::Menus
