#include "Assets/Resources.h"
#include "Engine/Graphics/Picture.h"
#include "Engine/Skeleton/Characters.h"
#include "Skeleton/SkeletonAsset.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Png.h"
#include "Support/TempFolder.h"

namespace Engine::Tests {
namespace {

class PackedPictures : public PictureTest {
 protected:
  PackedPictures() {
    Content::SetRoot(folder_.Path());
    Files::Write(folder_ / "Sprites/UI/Card.png", EncodePng(Image(20, 10)));
    Files::Write(folder_ / "Skeletons/Small/page.png", EncodePng(Image(200, 100)));
    Files::WriteText(folder_ / "Skeletons/Small/Small.atlas", SmallAtlas);
    Files::WriteText(folder_ / "Skeletons/Small/Small.json", SmallSkeleton);
  }
  TempFolder folder_;
};

TEST_F(PackedPictures, SpritesFollowTheirFoldersSettings) {
  Files::WriteText(folder_ / "Sprites/UI/sprites.json",
                   R"({"Card": {"border": [1, 2, 3, 4], "pivot": [0, 1], "scale": 2}})");
  const Shared<Sprite> card = Resources::Load<Sprite>("UI/Card");
  EXPECT_EQ(card->Name(), "Card");
  EXPECT_EQ(card->Border(), (SpriteOptions::Border{1, 2, 3, 4}));
  EXPECT_EQ(card->Bounds(), (Rect{0, -0.05f, 0.1f, 0.05f}));
}

TEST_F(PackedPictures, CharactersComeWithTheirPages) {
  const Shared<SkeletonAsset> small = Resources::Load<SkeletonAsset>("Small/Small");
  EXPECT_EQ(small->Name(), "Small");
  EXPECT_EQ(small->PrimaryMaterial()->GetTexture()->Size(), (Vec2{200, 100}));
  Files::Delete(folder_ / "Skeletons/Small/Small.atlas");
  Resources::UnloadUnused();
  EXPECT_EQ(Resources::Load<SkeletonAsset>("Small/Small"), small.Pointer());
}

}  // namespace
}  // namespace Engine::Tests
